#include "engine/render/Atlas.h"

namespace engine {

Atlas::Spot Atlas::Add(int width, int height, const Color32* pixels) {
    if (width <= 0 || height <= 0) return {};
    const int wide = width + 2, high = height + 2;
    Page* page = nullptr;
    Shelf* shelf = nullptr;
    for (Page& candidate : _pages) {
        const int side = candidate.Picture->Width();
        for (Shelf& each : candidate.Shelves)  // the lowest that holds it without much waste
            if (each.Height >= high && each.Height <= high + high / 2 + 4 && side - each.Used >= wide &&
                (!shelf || each.Height < shelf->Height))
                page = &candidate, shelf = &each;
        if (!shelf && candidate.Picture->Height() - candidate.Top >= high && side >= wide) {
            page = &candidate;
            shelf = &page->Shelves.emplace_back(Shelf{page->Top, high, 0});
            page->Top += high;
        }
        if (shelf) break;
    }
    if (!shelf) {
        const int pageWidth = std::max(_pageSize, wide), pageHeight = std::max(_pageSize, high);
        page = &_pages.emplace_back();
        page->Picture = Texture::Page(pageWidth, pageHeight);
        shelf = &page->Shelves.emplace_back(Shelf{0, high, 0});
        page->Top = high;
    }
    const int x = shelf->Used + 1, y = shelf->Y + 1;
    shelf->Used += wide;
    std::vector<Color32> framed;
    framed.reserve(static_cast<std::size_t>(wide) * high);
    // Around it lie its own edge colours, clear, so that no foreign colour bleeds in when it is drawn larger.
    for (int row = -1; row <= height; ++row)
        for (int column = -1; column <= width; ++column) {
            const int insideX = std::clamp(column, 0, width - 1), insideY = std::clamp(row, 0, height - 1);
            Color32 color = pixels[static_cast<std::size_t>(insideY) * width + insideX];
            if (insideX != column || insideY != row) color.a = 0;
            framed.push_back(color);
        }
    page->Picture->Write(x - 1, y - 1, wide, high, std::move(framed));
    return {page->Picture, x, y};
}

std::shared_ptr<Sprite> Atlas::AddSprite(std::string name, const Texture& picture) {
    const Spot spot = Add(picture.Width(), picture.Height(), picture.Pixels().data());
    auto sprite = Sprite::Whole(spot.Page, std::move(name));
    sprite->Area = {static_cast<float>(spot.X), static_cast<float>(spot.Y), static_cast<float>(picture.Width()),
                    static_cast<float>(picture.Height())};
    return sprite;
}

}  // namespace engine
