#include "game/player/dashboard/DashboardWindowManager.h"

#include "engine/core/Text.h"
#include "engine/device/App.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Tween.h"
#include "game/actions/body/MovementController.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/EMechanic.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/craft/stamina/CraftStaminaUpWindowManager.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/craft/window/CraftOpenValue.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/money/coins/CoinsType.h"
#include "game/money/coins/ICoins.h"
#include "game/money/subscription/ISubscriptionState.h"
#include "game/offers/idols/IdolCollectState.h"
#include "game/offers/perks/PerksSaver.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/player/levels/ExperienceView.h"
#include "game/player/tabs/MainWindows.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/widgets/SwitchButtons.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/zones/GlobalMapButtonConditionVisible.h"
#include "game/world/zones/OpenGlobalMapSignal.h"

#include <algorithm>
#include <cmath>

namespace craft {
class CraftMainWindowManager;
}

namespace player {

using app::BlockMechanicsService, app::EMechanic, engine::ToText;

void RotateDashboardStar::Update() {
    _angle = std::fmod(_angle + _speed * GetWorld().GetClock().RealDelta(), 360.f);
    GetTransform().SetLocalEulerAngles({0, 0, _angle});
}

void DashboardInfoBlock::Set(const std::string& text) { _text->SetText(text); }
void DashboardInfoBlock::ShowHint() {
    if (_hint) _hint->ShowNow();
}

void DashboardWindowView::Show(engine::Callback<> listen) {
    _cnvsGroup->SetAlpha(0);
    AbstractWindowPrefab::Show(std::move(listen));
    GetWorld().Get<engine::Tweens>().Fade(*_cnvsGroup, 1, 0.2f).SetTiming(engine::Timing::Real);
}
void DashboardWindowView::FadeOut(engine::Callback<> onEnd) {
    GetWorld().Get<engine::Tweens>().Fade(*_cnvsGroup, 0, 0.2f).SetTiming(engine::Timing::Real).OnEnd(std::move(onEnd));
}
void DashboardWindowView::ListenClose(const engine::Callback<>& close) {
    for (const auto& button : _closeButtons) button->Listen(close);
    AbstractWindowPrefab::ListenClose(close);
}
void DashboardWindowView::Unlisten() {
    for (const auto& button : _closeButtons) button->Unlisten();
    for (const auto& button : _buttons) button->Unlisten();
    for (const auto& block : _blocks) block->Unlisten();
}
void DashboardWindowView::SetVip(bool isVip) { _vipFrame->SetActive(isVip), _ordinaryFrame->SetActive(!isVip); }
DashboardInfoBlock& DashboardWindowView::Block(const std::string& name) const {
    return **std::find_if(_blocks.begin(), _blocks.end(), [&](auto& block) { return block->Object().Name() == name; });
}
void DashboardWindowView::SetButton(const std::string& name, bool isEnabled, engine::Callback<> click) {
    for (const auto& button : _buttons) {
        if (button->Object().Name() != name) continue;
        button->Object().SetActive(bool(click));
        button->Set(isEnabled);
        button->Listen(std::move(click));
        return;
    }
}
void DashboardWindowView::SetMapHint(const std::string& uid) { _mapButtonHint->SetUid(uid); }
void DashboardWindowView::SetVersion(const std::string& text) { _versionText->SetText(text); }

void DashboardWindowManager::Listen() {
    _isClosing = false;
    _view->ListenClose({this, &DashboardWindowManager::OnClose});
    _view->SetVip(_subscription.HasSubscription());
    _view->Experience().Set(_experienceManager.PlayerLevel(), _experienceManager.CurrentExperience(),
                            engine::RoundToInt(_experienceManager.ExperienceForLevel()));
    SetBlocks();
    SetButtons();
    _view->SetVersion(_localization.GetText("Version.Full", _app.Version));
    _craftStaminaManager.ListenChangeStamina({this, &DashboardWindowManager::SetStamina});
    _statisticsAdd.Fire("open.dashboard", 1);
}

void DashboardWindowManager::Unlisten() {
    _craftStaminaManager.UnListenChangeStamina({this, &DashboardWindowManager::SetStamina});
    WindowManager::Unlisten();
}
void DashboardWindowManager::Hide(engine::Callback<> onComplete) {
    _craftStaminaUpWindowManager.Show(false);
    Extends::Hide(std::move(onComplete));
}

void DashboardWindowManager::SetBlocks() {
    SetCurrency("Dublons", _coins.GetRuby(), "Currency");
    SetCurrency("Coins", _coins.Get(money::CoinsType::Soft), "SoftCurrency");
    _view->Block("Ferrite").Set(ToText(_coins.Get(money::CoinsType::Ferrite)));
    SetStamina(_craftStaminaManager.Get());
    _view->Block("Stamina").Listen({this, [this] {
                                        _craftStaminaUpWindowManager.SetView(_view->StaminaUp.Get());
                                        _craftStaminaUpWindowManager.Show(true);
                                    }});
    _view->Block("Skulls").Object().SetActive(!BlockMechanicsService::IsBlocked(EMechanic::IdolSpawn));
    _view->Block("Skulls").Set(ToText(_idolCollectState.CollectedCount()) + "/" +
                               ToText(_idolCollectState.IdolsAmount()));
    _view->Block("Perks").Set(ToText(_perksSaver.GetCards()));
    _view->Block("Perks").Listen({this, [this] {
                                      if (!_windows.Offers("Perks")) return _view->Block("Perks").ShowHint();
                                      CloseSelf();
                                      _windows.Open("Perks");
                                  }});
}

void DashboardWindowManager::SetStamina(craft::StaminaGetValue stamina) {
    _view->Block("Stamina").Set(ToText(stamina.Current) + "/" + ToText(stamina.Max));
}
void DashboardWindowManager::SetCurrency(const std::string& block, int amount, const std::string& bankPage) {
    DashboardInfoBlock& shown = _view->Block(block);
    shown.Set(ToText(amount));
    shown.Listen({this, [this, &shown, bankPage] {
                      if (!_windows.Offers(bankPage)) return shown.ShowHint();
                      _windows.Open(bankPage);
                  }});
}

void DashboardWindowManager::SetButtons() {
    const bool isOutRaft = _movement.IsOutRaftNow();
    SetButton("Backpack", "Backpack");
    SetButton("Skills", "Skills");
    SetButton("Journal", "Quest1");
    SetButton("Daily", "Quest3", _experienceManager.PlayerLevel() > 2);
    SetButton("Perks", "Perks", true, true);
    SetButton("Shop", "Shop");
    SetButton("Inbox", "Mail", true, true);
    SetButton("Settings", "Settings");
    SetCraftButton("Craft", "Decorative");
    SetCraftButton("BuildRaft", "Zude", !isOutRaft);
    SetCraftButton("BuildOutRaft", "Extended", isOutRaft && !world::MapLocationManager::IsBaseNow);
    _view->SetButton("Map", _mapCondition.IsVisible(), {this, &DashboardWindowManager::OnMap});
    _view->SetMapHint(BlockMechanicsService::IsBlocked(EMechanic::GlobalMap) ? "ShopProhibit" : "RaftNeedMap");
}

void DashboardWindowManager::SetButton(const std::string& name, const std::string& window, bool isEnabled,
                                       bool closes) {
    engine::Callback<> open{this, [this, window, closes] {
                                if (_isClosing) return;
                                if (closes) CloseSelf();
                                _windows.Open(window);
                            }};
    _view->SetButton(name, isEnabled && _windows.Offers(window),
                     _windows.Has(window) ? std::move(open) : engine::Callback<>());
}
void DashboardWindowManager::SetCraftButton(const std::string& name, const std::string& tab, bool isEnabled) {
    _view->SetButton(
        name, isEnabled,
        _windows.Has("Craft") ? engine::Callback<>(this, [this, tab] { OpenCraftWindow(tab); }) : engine::Callback<>());
}

void DashboardWindowManager::OpenCraftWindow(const std::string& tab) {
    if (_isClosing) return;
    CloseSelf();
    _windowsController.Window<craft::CraftMainWindowManager, craft::CraftOpenValue>().Fire(
        {.TabSwitch = "", .Recipe = GetFirstRecipeInTab(tab)});
}
std::string DashboardWindowManager::GetFirstRecipeInTab(const std::string& tab) const {
    const items::Recipe* first = nullptr;
    for (const items::Recipe* recipe : _items.GetRecipesByTab(tab))
        if (recipe->IsVisible && (!first || recipe->Order < first->Order)) first = recipe;
    return first ? first->Uid : "";
}

void DashboardWindowManager::OnMap() {
    if (_isClosing) return;
    CloseSelf();
    _analyticsRaft.MapButtonClick("dashboard");
    _openGlobalMapSignal.Fire();
}

void DashboardWindowManager::OnClose() {
    if (!std::exchange(_isClosing, true)) _view->FadeOut({this, [this] { CloseSelf(); }});
}

class DashboardInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<DashboardWindowManager>();
        BindWindow<DashboardWindowView>("Dashboard");
    }
};

}  // namespace player

TRAIT(player::DashboardWindowManager, ui::RequiredPauseSettings())
COMPONENT(player::RotateDashboardStar)
COMPONENT(player::DashboardInfoBlock)
COMPONENT(player::DashboardWindowView)
SERVICE(player::DashboardWindowManager)
INSTALLER_OF("Game", player::DashboardInstaller)
