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

template <class Window, class... Value>
static std::function<void()> To(ui::WindowsController& windows, Value... value) {
    return [open = windows.Window<Window, Value...>(), value...] { open.Fire(value...); };
}

MainWindows::MainWindows(ui::WindowsController& windows) {
    using app::BlockMechanicsService, app::EMechanic, quests::OpenJournalPanelValue, quests::TabNames;
    using Journal = quests::ModernQuestsZarrowJournalManager;
    const auto shop = [] { return !BlockMechanicsService::IsBlocked(EMechanic::Shop); };
    const auto mail = [] { return !BlockMechanicsService::IsBlocked(EMechanic::Mail); };
    _ways["Craft"] = {To<craft::CraftMainWindowManager>(windows, craft::CraftOpenValue{})};
    _ways["Settings"] = {To<menus::SurvivalPauseManager>(windows)};
    if (app::SaveFlags::SandboxEnabled) return;  // all others are about his things and his story
    _ways["Backpack"] = {To<items::BackpackManager>(windows, std::string("InventoryInfoNEW"))};
    _ways["Shop"] = {To<shop::BankManager>(windows, std::string("Best")), shop};
    _ways["Currency"] = {To<shop::BankManager>(windows, std::string("Currency")), shop};
    _ways["SoftCurrency"] = {To<shop::BankManager>(windows, std::string("SoftCurrency")), shop};
    _ways["Mail"] = {To<shop::AdvancedShopMailPanelManager>(windows), mail};
    _ways["Journal"] = {To<Journal>(windows, OpenJournalPanelValue{})};
    _ways["Quest1"] = {To<Journal>(windows, OpenJournalPanelValue{.Tab = TabNames::StoryQuests})};
    _ways["Quest2"] = {To<Journal>(windows, OpenJournalPanelValue{.Tab = TabNames::NormalQuests})};
    _ways["Quest3"] = {To<Journal>(windows, OpenJournalPanelValue{.Tab = TabNames::DailyQuests})};
    _ways["Perks"] = {To<Journal>(windows, OpenJournalPanelValue{.Tab = TabNames::Perks}),
                      quests::ModernQuestBlockService::CanShowPerksTab};
    _ways["Skills"] = {To<SkillsPanelManager>(windows)};
}

bool MainWindows::Offers(const std::string& uid) const { return Has(uid) && _ways.at(uid).IsOffered(); }
void MainWindows::Open(const std::string& uid) const {
    if (Has(uid)) _ways.at(uid).Open();
}

}  // namespace player

SERVICE(player::MainWindows)
