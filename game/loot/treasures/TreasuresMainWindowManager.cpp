/*
 * Exchanges collected skulls for a prize in a window, and leads the player into that window from
 * the world. Entering the place reaches LookIn, which calls the receiver's Take, explains the
 * window on the first visit and opens it between two fades. The receiver's count decides the price
 * of one more skull, the circles that are lit and the container the prize is drawn from. Open
 * hands everything over at once and the view plays the show afterwards, so _isOpen bars a second
 * draw and _isAnimation holds back closing until the show is over.
 */
#include "game/loot/treasures/TreasuresMainWindowManager.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"
#include "engine/time/Later.h"
#include "game/actions/body/Movement.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/craft/found/IWorldRecipes.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/items/artefacts/ArtefactRaiseData.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/giving/InventoryObserver.h"
#include "game/items/wearing/InventoryEquipUtil.h"
#include "game/loot/containers/Container.h"
#include "game/loot/treasures/ITreasuresCreator.h"
#include "game/loot/treasures/SanctuaryImageView.h"
#include "game/loot/treasures/TreasureDayTimerManager.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/quests/windows/QuestDescriptionWindowManager.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/WindowsController.h"
#include "game/worldmap/base/BaseBuildingSignals.h"

namespace loot {

static void ShowHelp(ui::WindowsController& windows) {
    windows.Window<quests::QuestDescriptionWindowManager, quests::QuestDescriptionValue>().Fire(
        {.Type = quests::QuestDescriptionType::Treasures});
}

// Nothing else clears _isOpen, so without the reset here a second visit could not open a prize.
// Refresh comes before the base Show, so the window appears with its current count and price.
void TreasuresMainWindowManager::Show() {
    _isOpen = _isAnimation = false;
    Refresh();
    Extends::Show();
    _statisticsAdd.Fire("open.window.treasure", 1);
}
// OnTake drops _isAnimation before it closes: the take button appears after 1.5 seconds while the
// flag lasts for 3.75, and Close would otherwise refuse the press.
void TreasuresMainWindowManager::Listen() {
    _view->Listen({.OnOpen = {this, &TreasuresMainWindowManager::Open},
                   .OnBuy = {this, &TreasuresMainWindowManager::Buy},
                   .OnTake = {this, [this] { _isAnimation = false, Close(); }},
                   .OnHelp = {this, [this] { ShowHelp(_windows); }},
                   .OnClose = {this, &TreasuresMainWindowManager::Close}});
}
void TreasuresMainWindowManager::Tick() {
    if (_view->Running()) _view->SetTime(framework::TimeUtil::GetHMSOfTicks(_timerManager.GetRemainingTime()));
}
void TreasuresMainWindowManager::Refresh() {
    const int count = _receiver.GetReceived();
    _view->ShowReceived(count, engine::Format(_localization.Get("Treasure", "Received"), count, _receiver.GetMax()),
                        GetCost());
}
// While the prize is being shown this only listens for the next close request. After that it
// leaves, and mentions the mail once its own window has been told to close; the exchange clears
// the flag, so the message isn't repeated on a later visit.
void TreasuresMainWindowManager::Close() {
    if (_isAnimation) return _view->ListenClose({this, &TreasuresMainWindowManager::Close});  // the back key asks once
    if (_isOpen) _statisticsAdd.Fire("unshow.treasure.take.prize", 1);
    CloseSelf();
    if (std::exchange(_isInMail, false)) _inventoryObserver.ShowThatTheRestIsInTheMail();
}

// --- One more ---

int TreasuresMainWindowManager::GetCost() const {
    // The relic fills it for nothing: what he paid for until then would be lost.
    using quests::QuestsChecker;
    if (QuestsChecker::HasQuestBegun("SearchArtifacts") && !QuestsChecker::IsQuestCompleted("StrangeRelic")) return 0;
    const auto received = static_cast<std::size_t>(_receiver.GetReceived());
    // The price list is indexed by the skulls already there: with 2 of 5 received the next one
    // costs CostBuyTreasure[2]. A full set, or a list too short for the count, gives 0, which Buy
    // and the view take as not for sale.
    const bool hasRoom = _receiver.GetReceived() < _receiver.GetMax();
    return hasRoom && received < _extraSettings.CostBuyTreasure.size() ? _extraSettings.CostBuyTreasure[received] : 0;
}
void TreasuresMainWindowManager::Buy() {
    if (GetCost() < 1) return;
    // The placement carries the count from before the purchase, so the first skull bought from an
    // empty set is reported with 0.
    const std::string placement = engine::Format("treasure_buy-skull_buy-skull{0}", _receiver.GetReceived());
    // The skull is added in the callback of the payment and not beside it, and the refresh then
    // shows the new count with the price of the next one.
    _dublonSignals.DublonSubtract.Fire(GetCost(),
                                       {this,
                                        [this] {
                                            _receiver.Add();
                                            Refresh();
                                        }},
                                       {}, placement);
}

// --- The prize: skulls and things change hands in one frame, whatever is still shown after ---

void TreasuresMainWindowManager::Open() {
    // The count is copied because the receiver is reset further down. Both early returns lie
    // before that reset, so a refused opening costs no skulls.
    const auto count = static_cast<std::size_t>(_receiver.GetReceived());
    if (_isOpen || count < 1) return;
    if (_extraSettings.TreasureDropContainers.size() < count)
        return engine::LogError("Set treasure dropcontainers in extra settings");
    // Containers are listed by the number of skulls given: one skull takes entry 0, three take
    // entry 2. A single skull during the first quest takes the tutorial's container instead.
    const std::string uid = count == 1 && quests::QuestsChecker::IsQuestRun("FirstTreasure")
                                ? _extraSettings.TutorialDropContainer
                                : _extraSettings.TreasureDropContainers[count - 1];
    const DropContainerModel& row = _dropContainersData.Get(uid);
    const auto drawn = row.Content.GetEntries(_experienceManager.PlayerLevel(), _artefactRaiseData, _random);
    std::vector<items::ItemForAdd> prizes = Container(row, drawn, _items, _random).GetItemsFromStorage().Items;
    // Recipes that are already open are dropped before anything is given or shown, so the cells
    // match what he gets.
    std::erase_if(prizes, [this](const auto& each) { return _recipes.IsRecipeOpened(each.Uid); });

    // Set before the items are handed out, so that another press of the button returns at the top
    // and Close waits.
    _isOpen = _isAnimation = true;
    _receiver.Reset();
    const std::string placement = "DropContainers." + uid;
    std::vector<items::ItemForAdd> forPack = prizes;  // he puts on what he can, as out of a crate
    // The test has an effect: a single item that can be put on is equipped here and thereby leaves
    // the list for the pack. The full list stays in prizes for the view. Stacks are never tried,
    // as the quantity is compared first.
    std::erase_if(forPack, [&](const items::ItemForAdd& each) {
        return each.Quantity == 1 && _equip.TryEquip(each, placement, placement);
    });
    // When not everything fits, the callback notes it for Close. The usual message about the mail
    // is switched off, since it would give the prize away before the gate opens.
    items::AddItemData data{.Items = std::move(forPack),
                            .OnSpaceEnough = {this, [this](bool all) { _isInMail = !all; }},
                            .Placement = placement,
                            .IfNotEnoughPlaceThenSendToMail = true,
                            .NoMessageAboutMail = true};
    _addItemGroup.Fire(data);
    _statisticsAdd.Fire("open.prize.for.treasure", 1);
    _statisticsAdd.Fire("get.prize.for.treasure", 1);
    _analyticsRaft.SendTreasureTakeReward(uid);

    // These follow the view's timing: its circles take 1.5 seconds and its doors another 2.2, so
    // at 3.75 the gate has just finished opening. Change them together.
    constexpr double untilShown = 1.5, untilSeen = 3.75;
    _view->ShowPrizes(prizes, _items);
    _later.In(
        this, untilShown, [this] { _statisticsAdd.Fire("show.treasure.take.prize", 1); }, engine::Timing::Real);
    _later.In(
        this, untilSeen, [this] { _isAnimation = false; }, engine::Timing::Real);
}

// --- The way in ---

TreasureMainWindowStarter::TreasureMainWindowStarter(worldmap::BaseBuildingEnterPlaceActivate& enterPlaceActivate,
                                                     ui::Shading& shading, ui::WindowsController& windows,
                                                     framework::IDataService& store, const actions::Movement& movement,
                                                     engine::World& world, ITreasureReceiver& receiver)
    : _shading(shading), _windows(windows), _store(store), _movement(movement), _world(world), _receiver(receiver) {
    using worldmap::BaseBuildingEnterPlaceState;
    enterPlaceActivate.Listen(this, [this](const std::string& place, BaseBuildingEnterPlaceState state) {
        if (place == ENTER_PLACE && state != BaseBuildingEnterPlaceState::NoInteraction && !IsLeaving()) LookIn();
    });
}
// His way back leads over the same place, and he has just been in there.
bool TreasureMainWindowStarter::IsLeaving() const {
    // Without a sanctuary in the world he counts as not leaving. Otherwise the sign of the product
    // tells: it is negative when the sanctuary lies behind the camera.
    const auto* sanctuary = _world.Find<SanctuaryImageView>();
    return sanctuary &&
           engine::Dot(sanctuary->GetTransform().Position() - _movement.Position(), _movement.CameraForward()) < 0;
}
void TreasureMainWindowStarter::LookIn() {
    constexpr const char* wasTold = "treasures.window.first.open";
    if (_windows.OpenWindows() > 1) return;
    _receiver.Take();
    if (_store.GetBool(wasTold)) return Open();
    // Stored and saved before the help appears, so the explanation isn't repeated even if the game
    // ends while he is reading it.
    _store.SetBool(wasTold, true);
    _store.Save();
    ShowHelp(_windows);
    _windows.WhenGone<quests::QuestDescriptionWindowManager>({this, &TreasureMainWindowStarter::Open});
}
void TreasureMainWindowStarter::Open() {
    constexpr float fade = 0.6f;
    // The window is requested in the callback of the first fade, and the second fade starts right
    // after it, so the change of picture falls between the two.
    _shading.ShowFromLight({this,
                            [this] {
                                _windows.Window<TreasuresMainWindowManager>().Fire();
                                _shading.ShowFromDark({}, fade);
                            }},
                           fade);
}

}  // namespace loot

SERVICE(loot::TreasuresMainWindowManager)
SERVICE(loot::TreasureMainWindowStarter)
