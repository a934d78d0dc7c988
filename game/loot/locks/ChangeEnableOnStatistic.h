#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace app {
struct GameDataChange;
class GameDataSaver;
}  // namespace app

namespace loot {

// Shows one object in place of another once something has happened, now or in an earlier game: what a lock closed is
// mended.
class ChangeEnableOnStatistic final : public engine::Component {
public:
    void Inject(app::GameDataSaver* saver, app::GameDataChange* change) { _saver = saver, _change = change; }
    FIELDS(_triggerStatArg1, _disable, _enable)

private:
    void Start() override;
    void Switch();
    std::string _triggerStatArg1;
    engine::Ref<engine::SceneObject> _disable, _enable;
    app::GameDataSaver* _saver = nullptr;
    app::GameDataChange* _change = nullptr;
};

}  // namespace loot
