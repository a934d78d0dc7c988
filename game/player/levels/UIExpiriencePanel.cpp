#include "game/player/levels/UIExpiriencePanel.h"

#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"

#include <algorithm>

namespace player {

void UIExpiriencePanel::Show(const std::string& text) {
    if (!Object().ActiveInScene()) return;
    _list.push_back(text);
    Begin();
}

void UIExpiriencePanel::Listen() {
    if (!_list.empty() && Object().ActiveInScene()) Begin();
}
void UIExpiriencePanel::Unlisten() {
    _routine.Cancel();
    for (const auto& label : _objects)
        if (label) label->Object().SetActive(false);
}

void UIExpiriencePanel::Begin() {
    if (!_routine.Alive()) _routine = GetWorld().Get<engine::Routines>().Start(this, ShowAll());
}

engine::Routine UIExpiriencePanel::ShowAll() {
    while (!_list.empty()) {
        const auto free =
            std::find_if(_objects.begin(), _objects.end(), [](auto& label) { return !label->Object().Active(); });
        if (free != _objects.end()) {
            (*free)->SetText(_list.front());
            (*free)->Object().SetActive(true);
            _list.pop_front();
        }
        co_await engine::Seconds(0.35);
    }
}

}  // namespace player

COMPONENT(player::UIExpiriencePanel)
