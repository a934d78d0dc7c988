#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace chains {

// On what only a cutscene shows: its hour of the day, and who isn't in the place meanwhile, since the cutscene has a double.
class CutsceneStage final : public engine::Component {
public:
    FIELDS(_hour, _people)

private:
    void OnEnable() override;
    void Update() override;  // also hides who comes meanwhile
    void OnDisable() override;
    float _hour = -1;  // as it is
    std::vector<std::string> _people;
    std::vector<engine::Ref<engine::SceneObject>> _hidden;
};

}  // namespace chains
