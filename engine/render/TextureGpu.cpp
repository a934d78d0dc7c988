/*
 * Brings pictures to the graphics card and copies drawn targets back. OnGpu() makes the card's
 * texture at the first call, then sends the parts written on a page or the stale area of a
 * picture, so a call without changes sends nothing. BringPages() does this for the pages that are
 * still held. CopyFrom() works on the pixels in memory and marks them stale, so the card gets them
 * at the next OnGpu().
 */
#include "engine/render/TextureGpu.h"

#include <span>
#include <utility>

namespace engine {

Texture::Gpu& Texture::OnGpu() const {
    auto make = [&] {
        _gpu = std::make_unique<Gpu>();
        _gpu->Picture = gl::Name<gl::Kind::Texture>(gl::Made(glGenTextures));
        glBindTexture(GL_TEXTURE_2D, _gpu->Picture);
        const bool smooth = _filter != Filter::Pixels;
        // Halves the longer side until nothing is left: 256 by 64 gives 9 levels, from 256 down to
        // 1.
        int levels = 1;
        if (_filter == Filter::Mipmaps)
            while (std::max(_width, _height) >> levels) ++levels;
        glTexStorage2D(GL_TEXTURE_2D, levels, GL_RGBA8, _width, _height);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, smooth ? GL_LINEAR : GL_NEAREST);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER,
                        levels > 1 ? GL_LINEAR_MIPMAP_NEAREST
                        : smooth   ? GL_LINEAR
                                   : GL_NEAREST);
        const GLint edge = _edge == Edge::Repeat ? GL_REPEAT : GL_CLAMP_TO_EDGE;
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, edge);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, edge);
        _gpu->Stale = {0, 0, _width, _height};
        if (_depthBits > 0) {
            _gpu->Frame = gl::Name<gl::Kind::Framebuffer>(gl::Made(glGenFramebuffers));
            glBindFramebuffer(GL_FRAMEBUFFER, _gpu->Frame);
            glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, _gpu->Picture, 0);
            glClearColor(0, 0, 0, 0);
            glClear(GL_COLOR_BUFFER_BIT);
        }
    };
    if (!_gpu) make();
    if (!_written.empty()) glBindTexture(GL_TEXTURE_2D, _gpu->Picture);
    // Sent in the order they were written, so where parts overlap the later one stays. Their rows
    // are packed tightly, which relies on the row length being 0 here.
    for (const Writing& part : std::exchange(_written, {}))
        glTexSubImage2D(GL_TEXTURE_2D, 0, part.X, part.Y, part.Width, part.Height, GL_RGBA, GL_UNSIGNED_BYTE,
                        part.Pixels.data());
    // A page or a target, keeping no pixels in memory, ends here.
    if (_gpu->Stale.Empty() || _pixels.empty()) return *_gpu;
    const auto [left, bottom, right, top] = _gpu->Stale;
    glBindTexture(GL_TEXTURE_2D, _gpu->Picture);
    // A row of the stale area is followed in memory by the rest of the picture's row, so the card
    // must step by the full width.
    glPixelStorei(GL_UNPACK_ROW_LENGTH, _width);
    glTexSubImage2D(GL_TEXTURE_2D, 0, left, bottom, right - left, top - bottom, GL_RGBA, GL_UNSIGNED_BYTE,
                    _pixels.data() + static_cast<std::size_t>(bottom) * _width + left);
    glPixelStorei(GL_UNPACK_ROW_LENGTH, 0);
    if (_filter == Filter::Mipmaps) glGenerateMipmap(GL_TEXTURE_2D);
    _gpu->Stale = {};
    if (_isLetGo) _pixels = std::vector<Color32>();
    return *_gpu;
}

std::vector<std::weak_ptr<Texture>>& AllPages() {
    // Never deleted, so the list is still there for code that runs while the program's statics are
    // destroyed.
    static auto& pages = *new std::vector<std::weak_ptr<Texture>>;
    return pages;
}

void BringPages() {
    std::erase_if(AllPages(), [](const std::weak_ptr<Texture>& each) {
        const auto page = each.lock();
        if (page) page->OnGpu();
        return !page;
    });
}

void Texture::CopyFrom(const Texture& target, int sourceX, int sourceY, int width, int height, int x, int y) {
    // Cuts the area to both pictures: 50 wide from column 80 of a target 100 wide leaves 20.
    width = std::min({width, target._width - sourceX, _width - x});
    height = std::min({height, target._height - sourceY, _height - y});
    if (sourceX < 0 || sourceY < 0 || x < 0 || y < 0 || width <= 0 || height <= 0 || _pixels.empty()) return;
    auto own = [&](int row) { return _pixels.data() + static_cast<std::size_t>(y + row) * _width + x; };
    // Reads back from the card, then divides the colours by their clearness: 64 at clearness 128
    // becomes (64 * 255 + 64) / 128 = 128. Clearness 0 is left alone, as nothing can be divided by
    // it.
    if (target.IsTarget()) {
        gl::Open();
        glBindFramebuffer(GL_FRAMEBUFFER, target.OnGpu().Frame);
        glPixelStorei(GL_PACK_ROW_LENGTH, _width);
        glReadPixels(sourceX, sourceY, width, height, GL_RGBA, GL_UNSIGNED_BYTE, own(0));
        glPixelStorei(GL_PACK_ROW_LENGTH, 0);
        // A target holds colours already mixed with their clearness.
        for (int row = 0; row < height; ++row)
            for (Color32& c : std::span(own(row), width))
                if (c.a > 0 && c.a < 255)
                    for (std::uint8_t* part : {&c.r, &c.g, &c.b})
                        *part = static_cast<std::uint8_t>(std::min(255, (*part * 255 + c.a / 2) / c.a));
    } else {
        for (int row = 0; row < height && !target._pixels.empty(); ++row)
            std::copy_n(target._pixels.begin() + static_cast<std::ptrdiff_t>(sourceY + row) * target._width + sourceX,
                        width, own(row));
    }
    Apply(x, y, width, height);
}

}  // namespace engine
