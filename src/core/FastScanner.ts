import { MaskWords } from './MaskWords';

/** A place in the tree of all words: the letters on the way to it begin at least one of them. */
class TrieNode {
  next: Map<number, TrieNode> | null = null;
  accept = false;
  /** The node of the longest end of this way that itself begins a word. */
  back: TrieNode | null = null;

  constructor(readonly val = 0) {}
}

/** Chinese characters, digits and Latin letters; everything else is skipped, so that nothing hides a word. */
const SKIPPED = /[^\u4e00-\u9fa50-9a-zA-Z]+/g;

/** Finds banned words in what players type, all of them in one pass over the text. */
export class FastScanner {
  private static instance: FastScanner | undefined;
  static share() {
    FastScanner.instance ??= new FastScanner();
    return FastScanner.instance;
  }

  hasInit = false;
  private root = new TrieNode();

  /** Builds the tree, before it returns. */
  init(callback?: () => void, words: readonly string[] = MaskWords) {
    console.log(`=============words${words.length}`);
    this.root = this.buildTree(words);
    callback?.();
    this.hasInit = true;
  }

  /** Does the text contain a banned word? Letters count as they are, large or small. */
  search(text: string) {
    const { root } = this;
    const letters = text.replace(SKIPPED, '');
    let state = root;
    for (let i = 0; i < letters.length; i++) {
      state = follow(state, letters.charCodeAt(i)) ?? root;
      for (let node: TrieNode | null = state; node; node = node.back) if (node.accept) return true;
    }
    return false;
  }

  private buildTree(words: readonly string[]) {
    const root = new TrieNode();
    for (const word of words) this.addWord(root, word.trim());
    this.fallbackAll(root);
    return root;
  }

  private addWord(root: TrieNode, word: string) {
    if (!word) return;
    let node = root;
    for (let i = 0; i < word.length; i++) {
      const unit = word.charCodeAt(i);
      node.next ??= new Map();
      let child = node.next.get(unit);
      if (!child) {
        child = new TrieNode(unit);
        node.next.set(unit, child);
      }
      node = child;
    }
    node.accept = true;
  }

  /** Depth by depth, since a link leads to a lesser depth. */
  private fallbackAll(root: TrieNode) {
    const queue = [root];
    for (const parent of queue) {
      if (!parent.next) continue;
      for (const child of parent.next.values()) {
        child.back = (parent.back && follow(parent.back, child.val)) ?? root;
        queue.push(child);
      }
    }
  }
}

/** The child for a letter of the node, or of the first node that has one on the way back. */
function follow(from: TrieNode, unit: number): TrieNode | null {
  for (let node: TrieNode | null = from; node; node = node.back) {
    const child = node.next?.get(unit);
    if (child) return child;
  }
  return null;
}
