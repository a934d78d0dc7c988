#include "game/player/tabs/MainWindows.h"

#include "engine/container/Service.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/SaveFlags.h"
#include "game/craft/window/CraftOpenValue.h"
#include "game/quests/core/ModernQuestBlockService.h"
#include "game/quests/journal/OpenJournalPanelValue.h"
#include "game/ui/windows/WindowsController.h"

namespace craft {
class CraftMainWindowManager;
}
namespace items {
class BackpackManager;
}
namespace menus {
class SurvivalPauseManager;
}
namespace quests {
class ModernQuestsZarrowJournalManager;
}
namespace shop {
class AdvancedShopMailPanelManager;
class BankManager;
}  // namespace shop

namespace player {

class SkillsPanelManager;

template <class Window, class Value>
void MainWindows::Add(const std::string& uid, Value value) {
    if (!ui::WindowsController::Exists<Window>()) return;
    _ways[uid] = [open = _windows.Window<Window, Value>(), value = std::move(value)] { open.Fire(value); };
}
template <class Window>
void MainWindows::Add(const std::string& uid) {
    if (ui::WindowsController::Exists<Window>()) _ways[uid] = [open = _windows.Window<Window>()] { open.Fire(); };
}

MainWindows::MainWindows(ui::WindowsController& windows) : _windows(windows) {
    using quests::ModernQuestsZarrowJournalManager, quests::OpenJournalPanelValue, quests::TabNames;
    Add<craft::CraftMainWindowManager>("Craft", craft::CraftOpenValue{});
    Add<menus::SurvivalPauseManager>("Settings");
    if (app::SaveFlags::SandboxEnabled) return;  // all others are about his things and his story
    Add<items::BackpackManager>("Backpack", std::string("InventoryInfoNEW"));
    Add<shop::BankManager>("Shop", std::string("Best"));
    Add<shop::BankManager>("Currency", std::string("Currency"));
    Add<shop::BankManager>("SoftCurrency", std::string("SoftCurrency"));
    Add<shop::AdvancedShopMailPanelManager>("Mail");
    Add<ModernQuestsZarrowJournalManager>("Journal", OpenJournalPanelValue{});
    Add<ModernQuestsZarrowJournalManager>("Quest1", OpenJournalPanelValue{.Tab = TabNames::StoryQuests});
    Add<ModernQuestsZarrowJournalManager>("Quest2", OpenJournalPanelValue{.Tab = TabNames::NormalQuests});
    Add<ModernQuestsZarrowJournalManager>("Quest3", OpenJournalPanelValue{.Tab = TabNames::DailyQuests});
    Add<ModernQuestsZarrowJournalManager>("Perks", OpenJournalPanelValue{.Tab = TabNames::Perks});
    Add<SkillsPanelManager>("Skills");
}

bool MainWindows::Offers(const std::string& uid) const {
    using app::BlockMechanicsService, app::EMechanic;
    if (!Has(uid)) return false;
    if (uid == "Perks") return quests::ModernQuestBlockService::CanShowPerksTab();
    if (uid == "Mail") return !BlockMechanicsService::IsBlocked(EMechanic::Mail);
    const bool isShop = uid == "Shop" || uid == "Currency" || uid == "SoftCurrency";
    return !isShop || !BlockMechanicsService::IsBlocked(EMechanic::Shop);
}
void MainWindows::Open(const std::string& uid) const {
    if (const auto way = _ways.find(uid); way != _ways.end()) way->second();
}

}  // namespace player

SERVICE(player::MainWindows)
