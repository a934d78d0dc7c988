#include "game/world/dormant/DaysManager.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/storage/IDataService.h"
#include "game/world/sky/Sun.h"

namespace world {

void DaysView::SetCount(int days) const { _count->SetText(engine::ToText(days)); }
void DaysView::SetPhase(float state) const {
    constexpr float column = 96, apart = 48, past = 72;  // units
    constexpr engine::Color grey{0.5f, 0.5f, 0.5f, 1};
    for (std::size_t i = 0; i < _phases.size(); ++i) {
        const float y = state * column - static_cast<float>(i) * apart;
        _phases[i]->GetRectangle()->SetAnchoredPosition({0, y});
        _phases[i]->SetColor(y > past ? grey : engine::Color::White());
    }
}

int DaysManager::Days() const { return _store.GetInt(SAVE_KEY, 1); }
void DaysManager::Tick() {
    const float state = _sun.State();
    if (state < _state) {
        _store.SetInt(SAVE_KEY, Days() + 1);
        _store.Save();
        _view->SetCount(Days());
    }
    _state = state;
    _view->SetPhase(state);
}

}  // namespace world

COMPONENT(world::DaysView)
SERVICE(world::DaysManager)
