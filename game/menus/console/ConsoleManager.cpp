#include "game/menus/console/ConsoleManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/framework/localization/Localization.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"

#include <utility>

namespace menus {

ConsoleManager::ConsoleManager(UIConsoleView* view, app::AddItemMessage& addItemMessage, items::Items& items,
                               framework::LocalizationManager& localization)
    : Extends(view), _items(items), _localization(localization) {
    addItemMessage.Listen(this, [this](const items::ThingType& thing, int amount) { Show(thing.Uid, amount); });
}

void ConsoleManager::Show(const std::string& uid, int amount) {
    if (!_view) return;
    if (IsPaused())
        _shows.push_back({uid, amount});
    else
        ShowNow({uid, amount});
}
void ConsoleManager::ShowNow(const Message& message) {
    if (!_items.Contains(message.Uid)) return;
    const items::Item& item = *_items.Get(message.Uid);
    _view->Show(item.Icon, _localization.Get(message.Uid, "Name"), message.Amount, item.BackgroundIcon);
}

bool ConsoleManager::IsPaused() const { return !_view || !_view->Object().ActiveInScene(); }
void ConsoleManager::Step() {
    for (const Message& message : std::exchange(_shows, {})) ShowNow(message);
}

}  // namespace menus

SERVICE(menus::ConsoleManager)
