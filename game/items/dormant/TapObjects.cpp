#include "game/items/dormant/TapObjects.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/items/bubbles/BaseDescription.h"
#include "game/items/table/Item.h"

namespace items {

std::string ItemObjectDescription::Name() const { return _item ? _item->Uid.Uid : ""; }
std::string ItemObjectDescription::Icon() const { return _item ? _item->Icon : ""; }
void ItemObjectDescription::Click() {
    if (_item) Show();
}

void CraftObjectDescription::OnPointerDown(engine::PointerEvent&) {
    _pressTime = GetWorld().GetClock().Real();
    _needClick = true;
}
void CraftObjectDescription::Update() {
    constexpr double longTap = 0.5;
    if (!_needClick || GetWorld().GetClock().Real() < _pressTime + longTap) return;
    _needClick = false;
    Click();
}

void LinkObjectDescription::ShowLink(const std::string& link, BaseDescription& from) {
    _name = link;
    _from = &from;
    Show();
}
void LinkObjectDescription::Dispose() {
    OnHide();
    if (_from) _from->Hide();
}

void LinkComponent::OnPointerClick(engine::PointerEvent& event) {
    const std::string link = Get<engine::Text>()->LinkAt(event.Position);
    if (link.empty()) return;
    _linkObject->GetTransform().SetParent(&_descr->GetTransform());
    _linkObject->GetTransform().SetPosition({event.PressPosition.x, event.PressPosition.y, 0});
    _linkObject->ShowLink(link, *_descr);
    _descr->AddLifeTime();
}

}  // namespace items

COMPONENT(items::ObjectDescription)
COMPONENT(items::QuestObjectDescription)
COMPONENT(items::ItemObjectDescription)
COMPONENT(items::CraftObjectDescription)
COMPONENT(items::LinkObjectDescription)
COMPONENT(items::LinkComponent)
