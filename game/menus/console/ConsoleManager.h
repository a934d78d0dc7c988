#pragma once
#include "game/framework/routines/Stepables.h"
#include "game/menus/console/UIConsoleView.h"
#include "game/ui/windows/Hud.h"

#include <string>
#include <vector>

namespace app {
struct AddItemMessage;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
}

namespace menus {

// Tells in the HUD what the player receives and spends. What happens while a window covers it is told afterwards.
class ConsoleManager final : public engine::Extends<ui::PanelManager<UIConsoleView>, ui::IHud, framework::IStepable> {
public:
    ConsoleManager(UIConsoleView* view, app::AddItemMessage& addItemMessage, items::Items& items,
                   framework::LocalizationManager& localization);
    std::string Uid() const override { return "Console"; }
    void Listen() override {}

    bool IsPaused() const override;  // the view can't be seen
    void Step() override;

private:
    struct Message {
        std::string Uid;
        int Amount = 0;
    };
    void Show(const std::string& uid, int amount);
    void ShowNow(const Message& message);

    items::Items& _items;
    framework::LocalizationManager& _localization;
    std::vector<Message> _shows;
};

}  // namespace menus
