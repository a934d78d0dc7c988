#include "game/markers/dormant/StoryMarkerController.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Interface.h"
#include "engine/render/Camera.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/framework/localization/Localization.h"
#include "game/markers/scene/MarkerSettingsData.h"
#include "game/markers/scene/StoryMarkerView.h"

namespace markers {

void StoryMarkerController::Initialize() {
    _localization.Listen({this, [this] {
                              std::erase(_markers, nullptr);
                              for (const auto& card : _markers) SetText(*card);
                          }});
}

StoryMarkerView& StoryMarkerController::Create(const std::string& key, engine::Callback<> onClick,
                                               engine::Transform& anchor) {
    StoryMarkerView& card = engine::Instantiate(_container, _storyMarkerView, {.Parent = _world.Find("StoryMarkers")});
    card.Anchor = &anchor;
    card.LocalizationKey = key;
    card.SetIcon(_markerSettingsData.GetIconForStoryMarker(key));
    card.ListenButton(std::move(onClick));
    SetText(card);
    card.Object().SetActive(false);
    _markers.emplace_back(&card);
    return card;
}
void StoryMarkerController::SetText(StoryMarkerView& card) const {
    const std::string head = "StoryMarker." + card.LocalizationKey;
    card.SetText(_localization.Get(head + ".Header"), _localization.Get(head + ".Body"),
                 engine::Upper(_localization.Get(head + ".Button")));
}

void StoryMarkerController::Show(StoryMarkerView& card) {
    constexpr float near = 1.3f;  // metres
    const engine::Camera* eyes = engine::Camera::Main(_world);
    if (!eyes || !card.Anchor) return card.Object().SetActive(false);
    const engine::Vector3 point = card.Anchor->Position();
    const float alpha = card.Show(engine::Distance(eyes->GetTransform().Position(), point) < near);
    const engine::Vector3 pixel = eyes->ToScreen(point);
    card.Object().SetActive(alpha > 0 && pixel.z > 0);
    card.GetTransform().SetPosition(_world.Get<engine::Interface>().FromScreen(pixel.xy()));
}

}  // namespace markers

SERVICE(markers::StoryMarkerController)
