// Helpers that many tests share lie in this folder.
