#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace chains {

// On the object with all that a place shows only for a while: in a cutscene, or in a quest's fight. It sets the hour of
// the day, and hides the people of the place who have doubles there.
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
