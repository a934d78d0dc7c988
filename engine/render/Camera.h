#pragma once
#include "engine/render/Texture.h"
#include "engine/scene/Component.h"

namespace engine {

// Looks along its object's forward. Screen points are pixels from the lower left corner of the window, or of its
// target.
class Camera final : public Component {
public:
    MEMBER_ENUM(Background, Sky, Color, Depth, Nothing)  // what it clears before it draws

    static Camera* Main(const World& world);  // the running one on an object tagged "MainCamera"; may be none
    static const std::vector<Camera*>& Active(const World& world);  // in drawing order

    float Order() const { return _order; }  // later ones draw over earlier ones
    void SetOrder(float order);
    unsigned Layers() const { return _layers; }  // a bit for each layer it draws
    void SetLayers(unsigned mask) { _layers = mask; }
    Background Clears() const { return _clears; }
    void SetClears(Background background) { _clears = background; }
    Color BackgroundColor() const { return _color; }
    void SetBackgroundColor(Color color) { _color = color; }

    float FieldOfView() const { return _fieldOfView; }  // vertical, in degrees
    void SetFieldOfView(float degrees) { _fieldOfView = degrees; }
    bool Orthographic() const { return _orthographic; }
    void SetOrthographic(bool orthographic) { _orthographic = orthographic; }
    float HalfHeight() const { return _halfHeight; }  // of an orthographic picture, in metres
    void SetHalfHeight(float metres) { _halfHeight = metres; }
    float Near() const { return _near; }
    void SetNear(float distance) { _near = distance; }
    float Far() const { return _far; }
    void SetFar(float distance) { _far = distance; }

    const std::shared_ptr<Texture>& Target() const { return _target; }  // none: the window
    void SetTarget(std::shared_ptr<Texture> target) { _target = std::move(target); }
    Vector2 PictureSize() const;  // pixels
    float Aspect() const;

    // x and y in pixels, z the signed distance along the view. Behind the camera it is the mirrored projection, so
    // (width - x, height - y) tells the side on which the point lies.
    Vector3 ToScreen(Vector3 point) const;
    Vector3 ToWorld(float x, float y, float depth) const;
    Ray RayThrough(Vector2 pixel) const;

    // Draws one picture into the target at once, without the interface, as the scene is now.
    void RenderNow();

    Matrix View() const;              // from the world to the camera's space, z forward
    Matrix Lens(float aspect) const;  // from there to the picture, each way from -1 to 1
    void Describe(Fields& fields);

protected:
    void OnEnable() override;
    void OnDisable() override;

private:
    float _order = 0, _fieldOfView = 60, _halfHeight = 5, _near = 0.1f, _far = 1000;
    unsigned _layers = ~0u;
    Background _clears = Background::Sky;
    Color _color = Color::Black();
    bool _orthographic = false;
    std::shared_ptr<Texture> _target;
};

}  // namespace engine
