#include "game/chains/hud/ScreenHintManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/input/Keys.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/MovementController.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/MouseFade.h"
#include "game/actions/hud/UIHudControlsPanel.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/checks/PlayerFightChecker.h"
#include "game/chains/hud/ScreenHintView.h"
#include "game/craft/crafting/CraftCounterService.h"
#include "game/craft/crafting/IncreasingIngredientsManager.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/StackContainer.h"
#include "game/markers/points/InteractivePointFocusValidation.h"
#include "game/npc/dialogs/ModernDialogSmallWindowManager.h"
#include "game/quests/hints/ConditionQuestHintManager.h"
#include "game/quests/points/IShowQuestPoint.h"
#include "game/quests/tracking/QuestTrackManager.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/Stations.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace chains {
namespace {

constexpr double SecondsToRead = 2.5, SecondsToLearn = 0.5;
constexpr double SecondsToHeed = 20, SecondsBetweenQuests = 30;

bool IsLedByQuest() {
    using quests::QuestTrackManager;
    return !QuestTrackManager::CurrentLocation->empty() || !QuestTrackManager::CurrentTrack->empty();
}

}  // namespace

ScreenHintManager::ScreenHintManager(ScreenHintView* view, ScreenHintManagerNeeds needs)
    : ScreenHintManagerNeeds(needs), _view(view) {
    _show.Listen(this, &ScreenHintManager::OnShow);
    _hide.Listen(this, &ScreenHintManager::OnHide);
    _openWindow.Listen(this, [this](const std::string& name, bool isOpen) {
        if (name == "UsefulHint") _isCovered = isOpen;  // it stands in the same place for a moment
    });
    _localization.Listen({this, [this] {
                              if (_isShown) Write();
                          }});
    _itemsRefresh.Listen(this, &ScreenHintManager::CountThings);
    OnHide();
}

void ScreenHintManager::OnShow(const ScreenHintOpenValue& value) {
    OnHide();
    _value = value;
    if (!value.Point.empty())
        _questPoints.FindAndShowPointer({.Uid = value.Point, .Quest = quests::IShowQuestPoint::Lesson});
    _isShown = true;
    _isMoving = false;
    _moved = 0;
    _pose = GetPose();
    _waits = world::RecallManager::OnSurface && value.Place.empty() && !value.Gate.empty() &&
             value.Gate != *world::MapLocationManager::CurrentLocation;
    CountThings();
    Write();
    _seen = 0;
}
void ScreenHintManager::CountThings() {
    const craft::RecipeModel* recipe = _value.TextWithParts.empty() ? nullptr : _recipes.GetRecipe(_value.Recipe);
    const items::StackContainer& held = _backpacks.GetInventoryWithBags();
    _isCarried = _value.Carried.empty() || held.Count(_value.Carried) > 0;
    _work = _stations.GetRecipeWithResult(_value.Recipe);
    const auto isShort = [&](const items::Ingredient& each) { return held.Count(each.Thing) < each.Amount; };
    _lacksLoad = _work && std::ranges::any_of(_work->Consume, isShort);
    _hasParts = recipe ? craft::Util::IsEnough(_counter.GetCraftRequirements(*recipe))
                       : _work && !_lacksLoad && !_value.TextWithParts.empty();
}
ScreenHintManager::Says ScreenHintManager::Now() const {
    const bool isBelow = world::RecallManager::OnSurface;
    const bool isElsewhere = isBelow && _value.Place == "Ground" && !_value.Gate.empty() &&
                             _value.Gate != *world::MapLocationManager::CurrentLocation;
    if (isElsewhere) return Says::GoUpFromElsewhere;
    if (_value.Place == "Ground" && !isBelow) return Says::GoDown;
    if (_value.Place == "Raft" && isBelow && !_lacksLoad) return Says::GoUp;
    const bool isInWork = !_value.TextWithParts.empty() && _owned.InWork(_value.Recipe) > 0;
    const bool isLacking = !_value.Piece.empty() && !craft::IncreasingIngredientsManager::Count(_value.Piece);
    return isLacking ? Says::MakePiece : _hasParts || isInWork ? Says::TaskWithParts : Says::Task;
}
void ScreenHintManager::Write() {
    _says = Now();
    const std::string task = _value.TextLocalizationKey.empty() ? "" : _localization.Get(_value.TextLocalizationKey);
    const auto text = [&]() -> std::string {
        switch (_says) {
            case Says::GoUp:
                return task + " " + _localization.Get("Chain.ToRaft");
            case Says::GoUpFromElsewhere:
                return engine::Format(_localization.Get("Chain.Elsewhere"), _localization.Get(_value.Gate + ".Name"));
            case Says::GoDown:
                return task + " " + _localization.Get(_value.Gate.empty() ? "Chain.ToGround" : "Chain.ToGate");
            case Says::MakePiece:
                return engine::Format(_localization.Get("Chain.MakePiece"), _localization.Get(_value.Piece + ".Name"));
            case Says::TaskWithParts:
                return _localization.Get(_value.TextWithParts);
            default:
                return task;
        }
    };
    if (_view) _view->Show(_isAbove ? "Above" : _value.HintAnchorUid, _keys.TextAsPrinted(text()));
}
const std::string& ScreenHintManager::AskedPlace() const {
    const bool isByHint = !_value.Gate.empty() && (!IsLedByQuest() || IsLesson());
    return isByHint ? _value.Gate : *quests::QuestTrackManager::CurrentLocation;
}
bool ScreenHintManager::IsLesson() const { return _value.HintAnchorUid == "Near"; }
bool ScreenHintManager::AsksUp() const { return _isShown && Now() == Says::GoUp; }
void ScreenHintManager::OnHide() {
    _isShown = false;
    if (!_value.Point.empty()) _questPoints.StopShow(quests::IShowQuestPoint::Lesson);
    _value = {};
    if (_view) _view->Hide();
}

ScreenHintManager::Pose ScreenHintManager::GetPose() const {
    const engine::Transform& body = _body.GetTransform();
    return {body.LocalPosition(), body.LocalRotation() * engine::Vector3::Forward(), _movement.Pitch()};
}
bool ScreenHintManager::HasMoved(const Pose& before, const Pose& now) const {
    if (_value.GraphicUid == "Look")
        return (now.Ahead - before.Ahead).Length() > 0.002f || std::abs(now.Pitch - before.Pitch) > 0.1f;
    const engine::Vector3 step = now.Position - before.Position;
    return _value.GraphicUid == "Move" && std::hypot(step.x, step.z) > 0.005f;
}

void ScreenHintManager::LateTick() {
    if (!_view) return;
    _waits = _waits && world::RecallManager::OnSurface;  // until he is back on his raft
    // While somebody speaks he reads that alone. Advice hangs where a card and an enemy's name do.
    const bool isReading = _points.Open();
    const bool isInTheWay = _waits || _isCovered || _fight.IsInFight() || _story.IsSpeaking() ||
                            (!IsLesson() && (isReading || _aim.IsEnemyTarget()));
    const bool hasRoom = _isShown && !isInTheWay && _windows.OpenWindows() <= 1;
    if (hasRoom && _says != Now()) Write(), _seen = 0;
    // A lesson leaves its place to a card that he reads, and is still to be read itself.
    if (const bool isCard = IsLesson() && isReading; hasRoom && _isAbove != isCard) _isAbove = isCard, Write();
    if (std::exchange(_wasBelow, *world::RecallManager::OnSurface) && !_wasBelow) _seen = 0;
    if (hasRoom) _seen += _clock.Delta();
    const bool isHeeded = IsHeeded(), isSeen = hasRoom && !isHeeded;
    _view->Object().SetActive(isSeen);
    if (!isSeen) return;
    ShowGraphic();
    if (!_value.GraphicUid.empty()) CountGesture();
}

// Who has a quest to go on with may take advice later: once read it makes way until he is back on his raft. Where the
// quest leads him somewhere, be it only to his still, none sends him elsewhere, nor before the next quest begins.
bool ScreenHintManager::IsHeeded() {
    if (IsLesson()) return false;
    const double now = _clock.Game();
    if (!_questCard.TellsAStep()) return now < _heededUntil;
    const bool isHeeded = (_value.IsTrip && IsLedByQuest()) || _seen > SecondsToHeed;
    _heededUntil = isHeeded ? now + SecondsBetweenQuests : 0;
    return isHeeded;
}

// With a mouse nobody swipes, so no gesture is shown. Buttons that have faded for it are seen while a ring marks them.
void ScreenHintManager::ShowGraphic() {
    const bool isToCraft =
        _says == Says::MakePiece || (_says == Says::TaskWithParts && !_work && !world::RecallManager::OnSurface);
    const std::string graphic = isToCraft ? "Crafting" : _says == Says::Task && _isCarried ? _value.GraphicUid : "";
    const engine::SceneObject* button = graphic.empty() ? nullptr : _controls.Object().Child(graphic);
    const bool isGesture = graphic == "Look" || graphic == "Move";
    const bool isBuilding = !_controls.Object().Child("Action")->ActiveInScene();  // then he needs the hammer alone
    const bool isPointless = isGesture ? _keys.MouseCaptured() : button && (isBuilding || !button->ActiveInScene());
    _view->ShowGraphic(isPointless ? "" : graphic);
    if (auto* fade = button && !isPointless ? button->Get<actions::MouseFade>() : nullptr) fade->ShowNow();
}
void ScreenHintManager::CountGesture() {
    const Pose now = GetPose();
    const bool isMoving = HasMoved(std::exchange(_pose, now), now);
    if (std::exchange(_isMoving, isMoving) != isMoving) _view->Dim(isMoving);
    if (isMoving) _moved += _clock.Delta();
    if (_seen >= SecondsToRead && _moved >= SecondsToLearn)
        _statisticsAdd.Fire(_value.GraphicUid == "Look" ? "movedCamera" : "movedPlayer", 1);
}

}  // namespace chains

SERVICE(chains::ScreenHintManager)
