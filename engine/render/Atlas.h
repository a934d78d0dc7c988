#pragma once
#include "engine/render/Sprite.h"

namespace engine {

// Small pictures gathered on few large ones, so that what lies on one is drawn in one go: letters, icons, window parts.
// Each has a clear pixel around it. A page is made when the others are full, and nothing ever moves.
class Atlas final {
public:
    explicit Atlas(int pageSize = 1024) : _pageSize(pageSize) {}  // so wide is a page, and half as high

    // Rows from the bottom up. A picture larger than a page gets a page of its own; an empty one has no page.
    TextureSpot Add(int width, int height, const Color32* pixels) {
        return Add(width, height, Framed(width, height, pixels));
    }
    // The same in two steps, of which the first may run on another thread.
    static std::vector<Color32> Framed(int width, int height, const Color32* pixels);
    TextureSpot Add(int width, int height, std::vector<Color32> framed);

private:
    struct Shelf {
        int Y, Height, Used;
    };
    struct Page {
        std::shared_ptr<Texture> Picture;
        std::vector<Shelf> Shelves;
        int Top = 0;
    };
    int _pageSize;
    std::vector<Page> _pages;
};

}  // namespace engine
