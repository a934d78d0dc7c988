/*
 * Puts a speaker's template on a stage of its own, films its face and shows the picture on this
 * object's image. Show clears away the former stage before it builds the next, and the stage is
 * switched on, off and destroyed along with this component.
 */
#include "engine/animation/Speaker.h"

#include "engine/animation/Figure.h"
#include "engine/gui/Image.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"

namespace engine {

bool Speaker::Show(const std::string& name) {
    // Asks for _who too, so a name that failed, or whose figure is gone, is tried again.
    if (name == _name && _who) return true;
    if (_stage) _stage->Destroy();
    _stage = nullptr, _who = nullptr;
    _name = name;
    auto* image = Get<TextureImage>();
    const auto speaker = GetWorld().Get<Resources>().Get<Template>("Speakers/" + name);
    // Emptied before the check, so that a failure doesn't leave the former speaker's picture.
    if (image) image->SetTexture(nullptr);
    if (!speaker || !image) return false;

    // Far below everything, where no other camera looks; each in a place of its own.
    SceneObject& stage = GetWorld().Make("Stage of " + name, Object().ActiveInScene());
    // An Id of 1234 gives a z of 4680.
    stage.GetTransform().SetPosition({0, -5000, static_cast<float>(Object().Id() % 1000) * 20});
    SceneObject& who = Instantiate(speaker->Object(), {.Parent = &stage});
    _stage = &stage, _who = &who;

    const auto* figure = who.GetBelow<Figure>(Inactive::Include);
    const SceneObject* head = figure ? figure->Bone("Head") : nullptr;
    // Without a figure or a head, the template's own place serves.
    const Vector3 face = (head ? head->GetTransform() : who.GetTransform()).Position() + Vector3{0, 0.06f, 0};
    Camera& camera = stage.AddChild("Camera").Add<Camera>();
    camera.SetTarget(Texture::Target(512, 512));
    camera.SetClears(Camera::Background::Color);
    camera.SetBackgroundColor(Color::Clear());
    camera.SetFieldOfView(30);
    camera.SetFar(20);
    // The offset turns with the speaker, so the camera stands before the face whichever way it
    // looks.
    camera.GetTransform().SetPosition(face + who.GetTransform().Rotation() * Vector3{0.25f, 0.05f, 1.15f});
    camera.GetTransform().LookAt(face);
    // Whatever the hour, the face is seen.
    Light& lamp = stage.AddChild("Lamp").Add<Light>();
    lamp.SetColor({1, 0.93f, 0.84f});
    lamp.SetIntensity(1.6f);
    lamp.SetRange(4);
    lamp.GetTransform().SetPosition(face + who.GetTransform().Rotation() * Vector3{0.9f, 0.7f, 1.3f});
    image->SetTexture(camera.Target());
    return true;
}

void Speaker::OnEnable() {
    if (_stage) _stage->SetActive(true);
}
void Speaker::OnDisable() {
    if (_stage) _stage->SetActive(false);
}
void Speaker::OnDestroy() {
    if (_stage) _stage->Destroy();
}

}  // namespace engine

COMPONENT(engine::Speaker)
