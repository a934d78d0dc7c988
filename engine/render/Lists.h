#pragma once
// For the renderer's own code: all that a world shows, and what is kept between its frames.

#include "engine/render/DrawList.h"
#include "engine/render/Graphics.h"
#include "engine/render/Renderer.h"
#include "engine/render/TextureGpu.h"

namespace engine {

class Camera;
class LevelsOfDetail;
class Light;

// Two maps side by side on one picture: a fine one around the viewer and a coarse one around that. What stands still is
// kept on a picture of its own, which is drawn anew only when something there has changed. In each frame the moving things
// are laid over a copy of it, and only where they are, or were, is anything copied.
// A software driver stops until a picture is finished before it reads from it. So it gets two such copies in turn, and
// reads that of the frame before: shadows of what moves come a frame late.
class ShadowMaps {
public:
    void Fit(int side);  // 0 gives their memory back
    void Update(Graphics::Lists& lists, const DrawList& view, Vector3 sun, int side, float reach);
    void Describe(FrameValues& values) const;
    static void Off(FrameValues& values);  // nothing lies in shadow
    GLuint Depths() const { return _copies[_shown].Depths; }

private:
    struct Map {
        DrawList Still, Moving;
        Vector3 Center;  // in the light's right, up and depth
        float Half = 0;
        std::uint64_t StillPrint = 0;
    };
    struct Picture {
        gl::Name<gl::Kind::Texture> Depths;
        gl::Name<gl::Kind::Framebuffer> Frame;
        void Make(int side, bool compares);
    };
    struct Copy : Picture {
        struct Part {
            std::uint64_t StillPrint = 0, MovingPrint = 0;
            Bounds Touched;  // where moving things lie, in pixels
        };
        Part Parts[2];  // one for each map
        int Since = 0;  // the frame in which it was drawn
    };
    void Gather(Graphics::Lists& lists, Map& map, const DrawList& view);
    void Begin(int index, const Picture& picture);
    static void PaintSolid(DrawList& list, float slack);
    void PaintStill(int index);
    void PaintMoving(int index, Copy& copy);
    Matrix ToClip(const Map& map) const;
    int _side = 0;
    float _reach = 1;
    Vector3 _sun, _right, _up;
    float _depth = 0;
    Map _maps[2];
    Picture _kept;
    Copy _copies[2];
    int _shown = 0, _newest = 0;
    gl::Name<gl::Kind::Buffer> _block;
};

struct QualityLevel {
    float Scale;        // of the world's picture to the window's
    int Samples;        // for smooth edges
    int ShadowSide;     // pixels of a map; 0: no shadows
    float ShadowReach;  // metres from the viewer
    int Lamps;
    float Particles;  // share that is shown
    float LeastSize;  // pixels; what looks smaller isn't drawn
    float FarSize;    // pixels below which a simpler mesh will do
};

struct Graphics::Lists {
    explicit Lists(World& in) : world(in) {}
    World& world;
    std::vector<Camera*> cameras;  // in drawing order
    void SortCameras();
    std::vector<Light*> lights;
    std::vector<LevelsOfDetail*> levels;
    std::vector<Sheet*> sheets;

    std::vector<Renderer*> renderers;
    std::vector<Bounds> bounds;          // of each renderer, side by side for the walk
    std::vector<std::uint8_t> restless;  // frames for which it still counts as moving
    void Join(Renderer& renderer, std::size_t& index);
    void Leave(std::size_t index);

    int quality = 2, steadyQuality = 2;  // steady: for what changes only with a stall
    QualityLevel Level() const;

    void Paint();
    enum class Shadows : char { None, AsBefore, Fresh };
    void Paint(Camera& camera, Texture& target, Shadows its);
    void PaintTarget(Camera& camera, int samples, Shadows its);
    void Finish();
    Rect Covered() const;
    std::unique_ptr<Sheet> Prepare();
    void PaintSheets(int width, int height);
    void Tidy();
    void UpdateBounds();
    void Gather(DrawList& list, const Matrix& toClip, unsigned layers);
    void Illuminate(const Camera& camera, FrameValues& values);
    void PlaceLamps(const Camera& camera, const Light* sun, FrameValues& values);

    DrawList list, flat, hidden;  // hidden: tells only what windows cover
    ShadowMaps shadows;
    std::shared_ptr<Texture> picture, scenery;  // the finished frame; the world's part of it, with rough edges
    Rect covered;                               // share of the picture in which windows hide the world
    int sceneryOf = -1;                         // the frame that it shows
    gl::Name<gl::Kind::Buffer> block;
    Counts counts;
    int knownPrograms = 0, framesSince = 0;
};

void Upload(const FrameValues& values, gl::Name<gl::Kind::Buffer>& block);
GLuint EmptyArray();  // for corners that a shader places itself

}  // namespace engine
