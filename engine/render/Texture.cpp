/*
 * Holds pictures in memory, reads and writes them as PNG or JPEG, and keeps track of what the
 * graphics card has still to receive. A plain picture has its colours in _pixels, a target has
 * none here, and a page keeps coarse clearness values and a queue of written parts. SetPixel()
 * changes memory alone; Apply() marks an area as stale, and OnGpu() brings it over later. Image
 * files run from the top row and pictures here from the bottom, so readers and writers turn the
 * rows over.
 */
#include "engine/render/Texture.h"

#include "engine/render/TextureGpu.h"
#include "engine/storage/Files.h"

#include <csetjmp>
#include <cstdio>
#include <cstring>

#include <jpeglib.h>
#include <png.h>

namespace engine {
namespace {

constexpr int LargestSide = 16384;

std::shared_ptr<Texture> FromPng(std::string_view bytes) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_memory(&image, bytes.data(), bytes.size())) return nullptr;
    image.format = PNG_FORMAT_RGBA;
    std::shared_ptr<Texture> texture;
    if (image.width <= LargestSide && image.height <= LargestSide) {
        texture = std::make_shared<Texture>(static_cast<int>(image.width), static_cast<int>(image.height));
        // A negative stride tells libpng that the bottom row comes first in the buffer.
        const auto fromBelow = -static_cast<png_int_32>(PNG_IMAGE_ROW_STRIDE(image));
        if (!png_image_finish_read(&image, nullptr, texture->Pixels().data(), fromBelow, nullptr)) texture.reset();
    }
    png_image_free(&image);
    return texture;
}

// The manager has to stay the first member: error_exit gets a pointer to it and casts that to the
// whole struct.
struct JpegErrors {
    jpeg_error_mgr manager;
    std::jmp_buf back;
};

void Setup(JpegErrors& errors) {
    jpeg_std_error(&errors.manager);
    // The library's own error_exit ends the process; this one jumps back to where setjmp was
    // called. jpeg_std_error() fills in all the handlers, so it has to run before this.
    errors.manager.error_exit = [](j_common_ptr info) {
        std::longjmp(reinterpret_cast<JpegErrors*>(info->err)->back, 1);
    };
    errors.manager.output_message = [](j_common_ptr) {};
}

// Nothing here may need a destructor: the library leaves by longjmp.
bool ReadJpeg(std::string_view bytes, std::shared_ptr<Texture>& texture) {
    jpeg_decompress_struct info;
    JpegErrors errors;
    info.err = &errors.manager;
    Setup(errors);
    if (setjmp(errors.back)) {
        jpeg_destroy_decompress(&info);
        return false;
    }
    jpeg_create_decompress(&info);
    jpeg_mem_src(&info, reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size());
    jpeg_read_header(&info, TRUE);
    if (info.image_width > LargestSide || info.image_height > LargestSide) std::longjmp(errors.back, 1);
    // jpeg_read_header() sets a default here, so the choice has to come after it and before
    // jpeg_start_decompress().
    info.out_color_space = JCS_EXT_RGBA;
    jpeg_start_decompress(&info);
    // The caller owns the texture, so a jump out of a half-read picture doesn't leak it;
    // FromBytes() then returns none.
    texture = std::make_shared<Texture>(static_cast<int>(info.output_width), static_cast<int>(info.output_height));
    while (info.output_scanline < info.output_height) {
        // In a picture 100 high, scanline 0 goes to row 99 and scanline 99 to row 0.
        const int row = texture->Height() - 1 - static_cast<int>(info.output_scanline);
        auto* line =
            reinterpret_cast<JSAMPROW>(texture->Pixels().data() + static_cast<std::size_t>(row) * texture->Width());
        jpeg_read_scanlines(&info, &line, 1);
    }
    jpeg_finish_decompress(&info);
    jpeg_destroy_decompress(&info);
    return true;
}

bool WriteJpeg(const Texture& texture, int quality, unsigned char*& bytes, unsigned long& size) {
    jpeg_compress_struct info;
    JpegErrors errors;
    info.err = &errors.manager;
    Setup(errors);
    if (setjmp(errors.back)) {
        jpeg_destroy_compress(&info);
        return false;
    }
    jpeg_create_compress(&info);
    jpeg_mem_dest(&info, &bytes, &size);
    info.image_width = static_cast<JDIMENSION>(texture.Width());
    info.image_height = static_cast<JDIMENSION>(texture.Height());
    info.input_components = 4;
    info.in_color_space = JCS_EXT_RGBA;
    // Chooses the file's colour space by in_color_space, which therefore has to be set first.
    // Clearness is not stored in a JPEG.
    jpeg_set_defaults(&info);
    jpeg_set_quality(&info, quality, TRUE);
    jpeg_start_compress(&info, TRUE);
    while (info.next_scanline < info.image_height) {
        const int row = texture.Height() - 1 - static_cast<int>(info.next_scanline);
        auto* line = reinterpret_cast<JSAMPROW>(
            const_cast<Color32*>(texture.Pixels().data() + static_cast<std::size_t>(row) * texture.Width()));
        jpeg_write_scanlines(&info, &line, 1);
    }
    jpeg_finish_compress(&info);
    jpeg_destroy_compress(&info);
    return true;
}

std::vector<Color32> White(int width, int height) {
    return std::vector<Color32>(static_cast<std::size_t>(width) * height);
}

}  // namespace

Texture::Texture(int width, int height, Filter filter, Edge edge)
    : Texture(width, height, White(std::max(width, 1), std::max(height, 1)), filter, edge) {}

Texture::Texture(int width, int height, std::vector<Color32> pixels, Filter filter, Edge edge)
    : _width(std::max(width, 1)),
      _height(std::max(height, 1)),
      _filter(filter),
      _edge(edge),
      _pixels(std::move(pixels)) {
    // Makes the pixel count match the sides whatever was passed in: 10 pixels for a 4 by 4 picture
    // get 6 default ones added, and surplus ones are cut.
    _pixels.resize(static_cast<std::size_t>(_width) * _height);
}

// Defined here because the unique_ptr needs the whole Gpu type to delete it, and the header only
// declares it.
Texture::~Texture() = default;

// Starts from a 1 by 1 picture so that no pixels are allocated at full size. The depth becomes 16
// or 24 and never 0, because IsTarget() goes by it: 8 gives 16, 32 gives 24.
std::shared_ptr<Texture> Texture::Target(int width, int height, int depthBits) {
    auto target = std::make_shared<Texture>(1, 1);
    target->_width = std::max(width, 1), target->_height = std::max(height, 1);
    target->_pixels.clear();
    target->_depthBits = depthBits <= 16 ? 16 : 24;
    return target;
}

std::shared_ptr<Texture> Texture::Page(int width, int height) {
    auto page = Target(width, height);
    page->_depthBits = 0;
    page->_clearness.resize(page->ClearnessAt(page->_width - 1, page->_height - 1) + 1);
    AllPages().push_back(page);
    return page;
}

std::shared_ptr<Texture> Texture::FromBytes(std::string_view bytes) {
    if (bytes.starts_with("\x89PNG")) return FromPng(bytes);
    std::shared_ptr<Texture> texture;
    return bytes.starts_with("\xff\xd8") && ReadJpeg(bytes, texture) ? texture : nullptr;
}

std::shared_ptr<Texture> Texture::FromFile(const std::string& path) { return FromBytes(ReadFile(path).value_or("")); }

std::string Texture::ToPng() const {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = static_cast<png_uint_32>(_width);
    image.height = static_cast<png_uint_32>(_height);
    image.format = PNG_FORMAT_RGBA;
    image.flags = PNG_IMAGE_FLAG_FAST;  // a third more room for much less time
    const auto fromBelow = -static_cast<png_int_32>(PNG_IMAGE_ROW_STRIDE(image));
    std::string bytes;
    // An upper limit to allocate by; the write then sets size to the bytes really used, and a
    // failure cuts the result to nothing.
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
    if (_pixels.empty()) return bytes;
    bytes.resize(size);
    if (!png_image_write_to_memory(&image, bytes.data(), &size, 0, _pixels.data(), fromBelow, nullptr)) size = 0;
    bytes.resize(size);
    return bytes;
}

std::string Texture::ToJpeg(int quality) const {
    unsigned char* memory = nullptr;
    unsigned long size = 0;
    std::string bytes;
    if (!_pixels.empty() && WriteJpeg(*this, quality, memory, size))
        bytes.assign(reinterpret_cast<char*>(memory), size);
    std::free(memory);
    return bytes;
}

// One value for each block of two by two pixels, odd sides rounded up: a page 5 by 3 has 3 times 2
// values, and pixel (4, 2) lands on the last, 1 * 3 + 2 = 5.
std::size_t Texture::ClearnessAt(int x, int y) const {
    return static_cast<std::size_t>(y / 2) * ((_width + 1) / 2) + x / 2;
}

Color Texture::Pixel(int x, int y) const {
    x = std::clamp(x, 0, _width - 1), y = std::clamp(y, 0, _height - 1);
    if (!_clearness.empty()) return Color32(255, 255, 255, _clearness[ClearnessAt(x, y)]);
    const std::size_t index = static_cast<std::size_t>(y) * _width + x;
    return index < _pixels.size() ? Color(_pixels[index]) : Color::Clear();
}

bool Texture::IsSolid(const Rect& uv) const {
    const auto width = static_cast<float>(_width), height = static_cast<float>(_height);
    const int right = static_cast<int>(uv.Max().x * width), top = static_cast<int>(uv.Max().y * height);
    for (int y = static_cast<int>(uv.y * height); y < top; y += 2)  // a page knows it for four pixels together
        for (int x = static_cast<int>(uv.x * width); x < right; x += 2)
            if (Pixel(x, y).a < 1) return false;
    return true;
}

void Texture::SetPixel(int x, int y, Color color) {
    if (x >= 0 && y >= 0 && x < _width && y < _height && !_pixels.empty())
        _pixels[static_cast<std::size_t>(y) * _width + x] = color;
}

void Texture::Apply() { Apply(0, 0, _width, _height); }

void Texture::Apply(int x, int y, int width, int height) {
    // Without a copy on the card nothing needs marking, since OnGpu() starts with the whole
    // picture stale. Areas join into one rectangle: {0, 0, 4, 4} and {10, 10, 12, 12} become {0,
    // 0, 12, 12}.
    if (_gpu) _gpu->Stale = _gpu->Stale.With({x, y, x + width, y + height});
}

void Texture::Write(int x, int y, int width, int height, std::vector<Color32> pixels) {
    for (int row = 0; row < height; ++row)
        for (int column = 0; column < width; ++column) {
            std::uint8_t& clearness = _clearness[ClearnessAt(x + column, y + row)];
            // A block keeps the most solid value written to it so far, so writing clear pixels
            // doesn't lower it.
            clearness = std::max(clearness, pixels[static_cast<std::size_t>(row) * width + column].a);
        }
    _written.push_back({x, y, width, height, std::move(pixels)});
}

void Texture::Destroy() {
    _gpu.reset();
    // New vectors instead of clear(), which would keep the memory.
    _clearness = std::vector<std::uint8_t>();
    _written = std::vector<Writing>();
    _pixels = std::vector<Color32>(1, Color32(0, 0, 0, 0));
    _width = _height = 1;
    _depthBits = 0;
}

}  // namespace engine
