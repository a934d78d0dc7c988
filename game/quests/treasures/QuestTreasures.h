#pragma once
#include "engine/container/Container.h"
#include "game/quests/core/ModernQuest.h"

namespace app {
struct StatisticsAdd;
}
namespace engine {
class Later;
class SceneObject;
class World;
}  // namespace engine
namespace loot {
struct ITreasuresCollector;
struct ITreasuresCreator;
struct TreasureResHit;
}  // namespace loot
namespace world {
struct DownToSurface;
struct MapLocationCreated;
}  // namespace world

namespace quests {

class FinderInteractionObjects;
struct IShowQuestPoint;
struct ModernQuestConditionComplete;

struct QuestTreasuresNeeds {
    using FromContainer = void;
    engine::World& _world;
    engine::Later& _later;
    loot::ITreasuresCreator& _creator;
    loot::ITreasuresCollector& _collector;
    loot::TreasureResHit& _treasureResHit;
    FinderInteractionObjects& _signs;
    IShowQuestPoint& _points;
    app::StatisticsAdd& _statisticsAdd;
    world::MapLocationCreated& _created;
    world::DownToSurface& _downToSurface;
    ModernQuestConditionComplete& _conditionComplete;
};

// The skulls that quests ask for. They lie there as long as the step that takes them is open, each under its smoke, and
// the player is led to one once nothing else comes first. Whatever he carries, there is room for one more.
class QuestTreasures final : public engine::Implements<>, QuestTreasuresNeeds {
public:
    explicit QuestTreasures(QuestTreasuresNeeds needs);

    // Lays skulls at these places (TutorialTreasurePlace), in this order. Where he has found one, it stays empty.
    void LayOut(const FullInfoQuest& quest, int step, std::vector<std::string> places, int atOnce = 1);
    // As long as that step is open, he has a skull when he comes to the yard: he may have offered all of them before.
    void Bring(const FullInfoQuest& quest, int step);

private:
    struct Wish {
        FullInfoQuest Quest;
        int Step;
        std::vector<std::string> Places;  // none: he brings one
        int AtOnce;
        int Open() const;
        bool IsNext() const;  // all steps before it are done
    };
    void Want(Wish wish);
    void OnArrive(const std::string& location, engine::SceneObject& root);
    void Refresh();
    void ShowAll();
    void Show(const Wish& wish);
    bool Lay(const std::string& place);
    engine::SceneObject* Lying(const std::string& place) const;
    void GiveOne();

    std::vector<Wish> _wishes;
    std::vector<std::pair<std::string, engine::Ref<engine::SceneObject>>> _laid;  // by place
};

}  // namespace quests
