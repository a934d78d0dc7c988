#include "game/world/zones/AreasMapWindow.h"

#include "engine/scene/ComponentType.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/ui/widgets/RedMarkerView.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/world/zones/LocationZones.h"

namespace world {

void AreaButton::Start() {
    for (auto* label : Object().GetAllBelow<framework::TextLocalization>(engine::Inactive::Include))
        label->Set(_nameLocalizationKey);
}
void AreaButton::Listen(engine::Callback<const std::string&> onArea) { _button->Listen(std::move(onArea), _uid); }
void AreaButton::Unlisten() { _button->Unlisten(); }
void AreaButton::SetSelected(bool on) {
    _selected->SetActive(on);
    _deselected->SetActive(!on);
}
void AreaButton::ShowQuestPoint(bool on) { _questPoint->SetActive(on); }

void AreasMapWindow::Listen(const Actions& actions) {
    for (const auto& area : _areas) area->Listen(actions.OnArea);
    const auto set = [](ui::UISimpleButton& button, const engine::Callback<>& call) {
        button.Object().SetActive(bool(call));
        button.Listen(call);
    };
    set(*_mailButton, actions.OnMail);
    set(*_bankButton, actions.OnBank);
    set(*_questButton, actions.OnQuest);
    set(*_settingsButton, actions.OnSettings);
    set(*_closeButton, actions.OnClose);
    ListenClose(actions.OnClose);
}
void AreasMapWindow::Unlisten() {
    for (const auto& area : _areas) area->Unlisten();
    for (const auto& button : {_mailButton, _bankButton, _questButton, _settingsButton, _closeButton})
        button->Unlisten();
}
void AreasMapWindow::ShowAreas(const LocationZones& zones) {
    for (const auto& area : _areas) area->Object().SetActive(zones.Get(area->Uid()));
}
void AreasMapWindow::SetSelectedArea(const std::string& zone) {
    _where->SetActive(false);  // a place of the story lies in no area
    for (const auto& area : _areas) {
        const bool selected = area->Uid() == zone;
        area->SetSelected(selected);
        if (!selected) continue;
        _where->SetActive(true);
        _areaName->Set(area->NameLocalization());
    }
}
void AreasMapWindow::ShowQuestPoint(const std::string& zone) {
    for (const auto& area : _areas) area->ShowQuestPoint(area->Uid() == zone);
}
void AreasMapWindow::SetMailCounter(int count) { _mailCount->Set(count); }

}  // namespace world

COMPONENT(world::AreaButton)
COMPONENT(world::AreasMapWindow)
