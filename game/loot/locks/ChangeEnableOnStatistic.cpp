#include "game/loot/locks/ChangeEnableOnStatistic.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/app/statistics/GameDataChange.h"
#include "game/app/statistics/GameDataSaver.h"

namespace loot {

void ChangeEnableOnStatistic::Start() {
    if (_saver && _saver->Get(_triggerStatArg1) > 0) return Switch();
    if (_change)
        _change->Listen(this, [this](const std::string& key, int) {
            if (key == _triggerStatArg1) Switch();
        });
}
void ChangeEnableOnStatistic::Switch() {
    if (_disable) _disable->SetActive(false);
    if (_enable) _enable->SetActive(true);
    Destroy();
}

}  // namespace loot

COMPONENT(loot::ChangeEnableOnStatistic)
