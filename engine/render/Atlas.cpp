#include "engine/render/Atlas.h"

#include <span>

namespace engine {

std::vector<Color32> Atlas::Framed(int width, int height, const Color32* pixels) {
    if (width <= 0 || height <= 0) return {};
    std::vector<Color32> framed;
    framed.reserve(static_cast<std::size_t>(width + 2) * (height + 2));
    // Around it lie its own edge colours, clear, so that no foreign colour bleeds in when it is drawn larger.
    const auto clear = [](Color32 color) { return Color32(color.r, color.g, color.b, 0); };
    for (int row = -1; row <= height; ++row) {
        const std::span line(pixels + static_cast<std::size_t>(std::clamp(row, 0, height - 1)) * width, width);
        framed.push_back(clear(line.front()));
        if (row < 0 || row == height)
            std::transform(line.begin(), line.end(), std::back_inserter(framed), clear);
        else
            framed.insert(framed.end(), line.begin(), line.end());
        framed.push_back(clear(line.back()));
    }
    return framed;
}

TextureSpot Atlas::Add(int width, int height, std::vector<Color32> framed) {
    if (framed.empty()) return {};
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
        const int pageWidth = std::max(_pageSize, wide), pageHeight = std::max(_pageSize / 2, high);
        page = &_pages.emplace_back();
        page->Picture = Texture::Page(pageWidth, pageHeight);
        shelf = &page->Shelves.emplace_back(Shelf{0, high, 0});
        page->Top = high;
    }
    const int x = shelf->Used + 1, y = shelf->Y + 1;
    shelf->Used += wide;
    page->Picture->Write(x - 1, y - 1, wide, high, std::move(framed));
    return {page->Picture, x, y};
}

}  // namespace engine
