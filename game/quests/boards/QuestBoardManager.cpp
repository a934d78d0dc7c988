#include "engine/container/Service.h"
#include "engine/scene/Installer.h"
#include "engine/scene/Transform.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/quests/boards/QuestBoard.h"
#include "game/quests/core/ModernQuest.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/journal/OpenJournalPanelValue.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/MapLocationSignals.h"

#include <algorithm>

namespace quests {

class ModernQuestsZarrowJournalManager;

struct QuestBoardManagerNeeds {
    using FromContainer = void;
    markers::SceneMarkerSystem& _sceneMarkerSystem;
    ui::WindowsController& _windows;
    ads::AnalyticsRaft& _analyticsRaft;
    player::ExperienceManager& _experienceManager;
};

// Shows on the place's board how many daily quests there are. Experienced players find it without its sign.
class QuestBoardManager final : public engine::Implements<>, QuestBoardManagerNeeds {
public:
    explicit QuestBoardManager(QuestBoardManagerNeeds needs) : QuestBoardManagerNeeds(needs) {}
    void SetBoard(QuestBoardComponent& board) {
        _component = &board;
        Refresh();
    }
    void SetQuestsQuantity(int count) {
        if (std::exchange(_questCount, count) != count) Refresh();
    }

private:
    void Refresh() {
        constexpr int experienced = 6;
        constexpr float height = 0.7f;
        if (!_component) return;
        engine::SceneObject& board = _component->Object();
        _component->ShowPaper(_questCount);
        if (_questCount < 1 && _experienceManager.PlayerLevel() >= experienced) {
            _sceneMarkerSystem.Delete(board);
            return _component->UnListen();
        }
        const engine::Callback<> onClick{this, &QuestBoardManager::OnClick};
        _sceneMarkerSystem.Add({.Root = &board,
                                .LayerPoint = board.GetTransform().Position(),
                                .OnClick = onClick,
                                .Icon = "UIicon_Quest_02_daily"},
                               false, height);
        _component->Listen(onClick);
    }
    void OnClick() {
        _analyticsRaft.OpenQuestBoard();
        _windows.Window<ModernQuestsZarrowJournalManager, OpenJournalPanelValue>().Fire({.Tab = TabNames::DailyQuests});
    }
    engine::Ref<QuestBoardComponent> _component;
    int _questCount = 0;
};

class QuestBoardListener final : public engine::Implements<> {
public:
    QuestBoardListener(QuestBoardManager& manager, world::MapLocationCreated& mapLocationCreated,
                       ModernQuestsChange& change) {
        mapLocationCreated.Listen(this, [&manager](const std::string&, engine::SceneObject& root) {
            if (auto* board = root.GetBelow<QuestBoardComponent>(engine::Inactive::Include)) manager.SetBoard(*board);
        });
        change.Listen(this, [&manager](const std::vector<FullInfoQuest>& quests) {
            using enum ModernQuestState;
            manager.SetQuestsQuantity(static_cast<int>(std::ranges::count_if(quests, [](const FullInfoQuest& quest) {
                return quest.Is(ModernQuestKind::Daily) &&
                       (quest.IsIn(Run) || quest.IsIn(PendingChoose) || quest.IsIn(PendingReward));
            })));
        });
    }
};

class BoardsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<QuestBoardListener>().AtStart();
        Bind<QuestBoardManager>();
    }
};

}  // namespace quests

SERVICE(quests::QuestBoardManager)
SERVICE(quests::QuestBoardListener)
INSTALLER_OF("Game", quests::BoardsInstaller)
