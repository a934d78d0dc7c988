#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace chains {

// On what stands in a place only for a while, as in a cutscene or in a quest's fight. Meanwhile it sets the hour of the
// day, and hides the people for whom it has doubles.
class CutsceneStage final : public engine::Component {
public:
    FIELDS(_hour, _people)

private:
    void OnEnable() override;
    void Update() override;  // also hides who comes meanwhile
    void OnDisable() override;
    float _hour = -1;  // below 0: the true one
    std::vector<std::string> _people;
    std::vector<engine::Ref<engine::SceneObject>> _hidden;
};

}  // namespace chains
