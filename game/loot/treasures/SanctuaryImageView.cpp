#include "game/loot/treasures/SanctuaryImageView.h"

#include "engine/render/MeshRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/world/places/MapLocationManager.h"

#include <algorithm>

namespace loot {

// Makes a flat picture, whose front looks against the object's forward.
void SanctuaryImageView::Awake() {
    using engine::Vector3;
    const float right = _size.x / 2, top = _size.y / 2;
    const Vector3 normal = -Vector3::Forward();
    engine::MeshData data;
    data.Vertices = {{{-right, -top, 0}, normal, {}, {0, 0}},
                     {{-right, top, 0}, normal, {}, {0, 1}},
                     {{right, top, 0}, normal, {}, {1, 1}},
                     {{right, -top, 0}, normal, {}, {1, 0}}};
    data.Indices = {0, 1, 2, 0, 2, 3};
    auto& renderer = Object().GetOrAdd<engine::MeshRenderer>();
    renderer.SetMesh(std::make_shared<engine::Mesh>(std::move(data)));
    renderer.SetMaterial(_material);
    for (const auto& each : _skulls) each->SetActive(false);
}

void SanctuaryImageView::Show(int count) {
    constexpr float main[] = {0, 0.62f, 0.695f, 0.76f, 0.84f, 1};
    count = std::clamp(count, 0, 5);
    if (count == 0) _values = {};
    for (int i = 0; i < 4; ++i) _goals[std::size_t(i)] = count > i ? 1.f : 0.f;
    _goals.back() = main[count];
    for (std::size_t i = 0; i < _skulls.size(); ++i) _skulls[i]->SetActive(static_cast<int>(i) < count);
}
void SanctuaryImageView::Update() {
    if (!world::MapLocationManager::IsBaseNow) return;
    engine::Material& lines = Get<engine::MeshRenderer>()->OwnMaterial();
    for (std::size_t i = 0; i < _values.size(); ++i) {
        const float speed = i + 1 < _values.size() ? _speedFillLine : _speedFillMainLine;
        if (_values[i] < _goals[i])
            _values[i] = std::min(_values[i] + speed * GetWorld().GetClock().Delta(), _goals[i]);
        lines.SetFloat("_P" + std::to_string(i + 1), _values[i]);
    }
}

void SanctuaryGears::Update() {
    for (const SanctuaryGearsValue& each : _gears) each.Gear->Turn({0, each.Speed * GetWorld().GetClock().Delta(), 0});
}

}  // namespace loot

COMPONENT(loot::SanctuaryImageView)
COMPONENT(loot::SanctuaryGears)
