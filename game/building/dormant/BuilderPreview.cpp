#include "game/building/dormant/BuilderPreview.h"

#include "engine/container/Service.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Renderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/assets/ResourceManager.h"

namespace building {

void BuilderPreviewCollider::OnEnter(engine::Collider& other) { _touched += other.Object().Tag() == "Build"; }
void BuilderPreviewCollider::OnLeave(engine::Collider& other) { _touched -= other.Object().Tag() == "Build"; }

BuilderPreviewCollider* PreviewFactory::Get(const std::string& construction) {
    auto& preview = _previews[construction];
    if (preview) return preview.Get();
    const auto look =
        _world.Get<app::ResourceManager>().GetPrefab(app::ResourceFolders::ConstructionZarrow, construction + ".0");
    if (!look) return nullptr;
    engine::SceneObject& object = engine::Instantiate(_container, look->Object(), {.Active = false});
    object.SetTag("BuildPreview");
    object.SetLayerBelow(engine::Layers::Number("Default"));
    for (engine::Collider* each : object.GetAllBelow<engine::Collider>(engine::Inactive::Include))
        each->SetEnabled(each->Trigger());
    object.GetOrAdd<engine::Body>().SetKinematic(true);
    preview = &object.Add<BuilderPreviewCollider>();
    return preview.Get();
}

void BuilderPreview::Show(const std::string& construction, engine::Vector3 position) {
    BuilderPreviewCollider* preview = _factory.Get(construction);
    if (_shown.Get() != preview) Hide();
    _shown = preview;
    if (!preview) return;
    preview->Object().SetActive(true);
    preview->GetTransform().SetPosition(position);
    for (engine::Renderer* each : preview->Object().GetAllBelow<engine::Renderer>())
        each->SetMaterial(IsRight() ? _right : _wrong);
}
void BuilderPreview::Hide() {
    if (_shown) _shown->Object().SetActive(false);
    _shown = nullptr;
}

}  // namespace building

COMPONENT(building::BuilderPreviewCollider)
SERVICE(building::PreviewFactory)
