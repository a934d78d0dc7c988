#pragma once
// A picture: RGBA bytes, row 0 at the bottom. It lives in the program's memory and reaches the graphics card when it is
// first drawn, so it can be made and read on any thread and without a display. Its memory goes with the last holder.

#include "engine/render/Color32.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Texture final {
public:
    enum class Filter { Smooth, Mipmaps, Pixels };
    enum class Edge { Clamp, Repeat };

    Texture(int width, int height, Filter filter = Filter::Smooth, Edge edge = Edge::Clamp);
    Texture(int width, int height, std::vector<Color32> pixels, Filter filter = Filter::Smooth,
            Edge edge = Edge::Clamp);
    // What a camera draws into; it has no pixels here until they are copied out.
    static std::shared_ptr<Texture> Target(int width, int height, int depthBits = 24);
    // Clear, and written on bit by bit. Its colours go to the graphics card; here stays only how clear it is, for touches:
    // one value for four pixels.
    static std::shared_ptr<Texture> Page(int width, int height);
    ~Texture();

    // PNG or JPEG; none when it can't be read.
    static std::shared_ptr<Texture> FromBytes(std::string_view bytes);
    static std::shared_ptr<Texture> FromFile(const std::string& path);
    std::string ToPng() const;
    std::string ToJpeg(int quality = 75) const;  // 1 to 100

    int Width() const { return _width; }
    int Height() const { return _height; }
    bool IsTarget() const { return _depthBits > 0; }
    int DepthBits() const { return _depthBits; }  // 16 or 24 for a target

    Color Pixel(int x, int y) const;     // beyond the edge, the pixel at the edge
    bool IsSolid(const Rect& uv) const;  // nothing shines through this part
    void SetPixel(int x, int y, Color color);
    const std::vector<Color32>& Pixels() const { return _pixels; }
    std::vector<Color32>& Pixels() { return _pixels; }
    void Apply();                                                                  // what was set shows from now on
    void Apply(int x, int y, int width, int height);                               // only this part was set
    void Write(int x, int y, int width, int height, std::vector<Color32> pixels);  // on a page

    // A part of a target, which then lies at (x, y) here and is also among the pixels.
    void CopyFrom(const Texture& target, int sourceX, int sourceY, int width, int height, int x = 0, int y = 0);

    void LetGo() { _isLetGo = true; }  // nobody reads it here: its pixels go once the card has them
    void Destroy();                    // gives the memory back now, whoever still holds it; it draws as nothing

    // For the renderer.
    struct Gpu;
    Gpu& OnGpu() const;

private:
    Texture(const Texture&) = delete;
    struct Writing {
        int X, Y, Width, Height;
        std::vector<Color32> Pixels;
    };
    int _width, _height, _depthBits = 0;
    bool _isLetGo = false;
    Filter _filter;
    Edge _edge;
    mutable std::vector<Color32> _pixels;
    std::vector<std::uint8_t> _clearness;  // of a page
    std::size_t ClearnessAt(int x, int y) const;
    mutable std::vector<Writing> _written;  // and not yet on the card
    mutable std::unique_ptr<Gpu> _gpu;
};

}  // namespace engine
