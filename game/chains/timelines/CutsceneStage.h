#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace chains {

// On the object with all that only a cutscene shows. It sets the cutscene's hour of the day, and hides the people of
// the place whose doubles play in it.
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
