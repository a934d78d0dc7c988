#include "engine/render/Camera.h"

#include "engine/render/Lists.h"
#include "engine/render/Window.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"
#include "engine/scene/Transform.h"

namespace engine {

Camera* Camera::Main(const World& world) {
    for (Camera* camera : Active(world))
        if (camera->Object().Tag() == "MainCamera") return camera;
    return nullptr;
}

const std::vector<Camera*>& Camera::Active(const World& world) {
    return const_cast<World&>(world).Get<Graphics>().GetLists().cameras;
}

void Camera::SetOrder(float order) {
    _order = order;
    GetWorld().Get<Graphics>().GetLists().SortCameras();
}

void Camera::OnEnable() {
    auto& lists = GetWorld().Get<Graphics>().GetLists();
    lists.cameras.push_back(this);
    lists.SortCameras();
}
void Camera::OnDisable() { std::erase(GetWorld().Get<Graphics>().GetLists().cameras, this); }

Vector2 Camera::PictureSize() const {
    return _target ? Vector2{static_cast<float>(_target->Width()), static_cast<float>(_target->Height())}
                   : GetWorld().Get<Window>().Size();
}
float Camera::Aspect() const {
    const Vector2 size = PictureSize();
    return size.x / size.y;
}

Matrix Camera::View() const {
    const Transform& at = GetTransform();
    return Matrix::Place(at.Position(), at.Rotation(), Vector3::One()).Inverse();
}

Matrix Camera::Lens(float aspect) const {
    Matrix m;
    const float depth = std::max(_far - _near, 1e-4f);
    if (_orthographic) {
        const float half = std::max(_halfHeight, 1e-4f);
        m.m[0][0] = 1 / (half * aspect), m.m[1][1] = 1 / half;
        m.m[2][2] = 2 / depth, m.m[3][2] = -(_far + _near) / depth;
    } else {
        const float zoom = 1 / std::tan(std::clamp(_fieldOfView, 0.01f, 179.f) * ToRadians / 2);
        m.m[0][0] = zoom / aspect, m.m[1][1] = zoom;
        m.m[2][2] = (_far + _near) / depth, m.m[3][2] = -2 * _far * _near / depth;
        m.m[2][3] = 1, m.m[3][3] = 0;
    }
    return m;
}

Vector3 Camera::ToScreen(Vector3 point) const {
    const Vector2 size = PictureSize();
    const Matrix lens = Lens(size.x / size.y);
    const Vector3 seen = View().Point(point);
    float depth = 1;
    if (!_orthographic) depth = std::copysign(std::max(std::abs(seen.z), 1e-4f), seen.z);
    return {(seen.x * lens.m[0][0] / depth + 1) * size.x / 2, (seen.y * lens.m[1][1] / depth + 1) * size.y / 2, seen.z};
}

Vector3 Camera::ToWorld(float x, float y, float depth) const {
    const Vector2 size = PictureSize();
    const Matrix lens = Lens(size.x / size.y);
    const float reach = _orthographic ? 1 : depth;
    const Vector3 seen{(x / size.x * 2 - 1) * reach / lens.m[0][0], (y / size.y * 2 - 1) * reach / lens.m[1][1], depth};
    const Transform& at = GetTransform();
    return at.Position() + at.Rotation() * seen;
}

Ray Camera::RayThrough(Vector2 pixel) const {
    const Vector3 from = ToWorld(pixel.x, pixel.y, _near), to = ToWorld(pixel.x, pixel.y, _near + 1);
    return {from, (to - from).Normalized()};
}

void Camera::RenderNow() {
    auto& lists = GetWorld().Get<Graphics>().GetLists();
    gl::Open();
    lists.UpdateBounds();
    lists.PaintTarget(*this, 4, Graphics::Lists::Shadows::Fresh);
    if (_target && _target->IsTarget()) _target->OnGpu().Board = {};  // it is several times as large as the picture
    gl::Sweep();  // whoever only renders to targets lets go of old ones, too
}

void Camera::Describe(Fields& fields) {
    fields.Field("Order", _order);
    fields.Field("Layers", _layers);
    fields.Field("Clears", _clears);
    fields.Field("BackgroundColor", _color);
    fields.Field("FieldOfView", _fieldOfView);
    fields.Field("Orthographic", _orthographic);
    fields.Field("HalfHeight", _halfHeight);
    fields.Field("Near", _near);
    fields.Field("Far", _far);
    fields.Field("Target", _target);
}

}  // namespace engine

COMPONENT(engine::Camera)
