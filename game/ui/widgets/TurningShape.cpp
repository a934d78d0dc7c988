#include "game/ui/widgets/TurningShape.h"

#include "engine/gui/Image.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

namespace ui {

void TurningShape::OnEnable() {
    if (!_stage) return;
    _built = &engine::Instantiate(*_stage);
    _built->SurviveScenes();  // the loading screen does
    auto* camera = _built->GetBelow<engine::Camera>();
    auto* picture = Get<engine::TextureImage>();
    if (!camera || !picture) return;
    camera->SetTarget(engine::Texture::Target(768, 768));
    picture->SetTexture(camera->Target());
}
void TurningShape::OnDisable() {
    if (_built) _built->Destroy();
    if (auto* picture = Get<engine::TextureImage>()) picture->SetTexture(nullptr);
}
void TurningShape::Update() {
    if (engine::SceneObject* item = _built ? _built->Child("Item") : nullptr)
        item->GetTransform().Turn({0, _speed * GetWorld().GetClock().RealDelta(), 0});
}

}  // namespace ui

COMPONENT(ui::TurningShape)
