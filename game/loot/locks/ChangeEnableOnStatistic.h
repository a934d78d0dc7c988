#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace app {
struct GameDataChange;
class GameDataSaver;
class StatisticsManager;
struct StatisticsHappened;
}  // namespace app

namespace loot {

// Shows one object in place of another once something has happened, now or in an earlier game: a lock was opened, or
// the player has done what a key of the statistics tells.
class ChangeEnableOnStatistic final : public engine::Component {
public:
    void Inject(app::GameDataSaver* saver, app::GameDataChange* change, app::StatisticsManager* statistics,
                app::StatisticsHappened* happened) {
        _saver = saver, _change = change, _statistics = statistics, _happened = happened;
    }
    FIELDS(_triggerStatArg1, _disable, _enable)

private:
    void Awake() override;  // before anybody looks who and what is in the place
    void Switch();
    std::string _triggerStatArg1;
    engine::Ref<engine::SceneObject> _disable, _enable;
    app::GameDataSaver* _saver = nullptr;
    app::GameDataChange* _change = nullptr;
    app::StatisticsManager* _statistics = nullptr;
    app::StatisticsHappened* _happened = nullptr;
};

}  // namespace loot
