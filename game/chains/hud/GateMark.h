#pragma once
#include "engine/scene/Component.h"

namespace markers {
struct RoundPointerFollow;
struct RoundPointerFollowWithClick;
struct RoundPointerStopFollow;
}  // namespace markers
namespace world {
class UiLocationTeleporterComponent;
}

namespace chains {

class ScreenHintManager;

// An arrow over a gate, and a frame around it, while a lesson, else the tracked quest, else advice leads through that
// gate. When he looks elsewhere, a pointer shows the way. The portal on the ground has an arrow when he has to go up
// first, and a pointer when a lesson says so.
class GateMark final : public engine::Component {
public:
    void Inject(ScreenHintManager* hints, markers::RoundPointerFollow* lead, markers::RoundPointerFollowWithClick* turn,
                markers::RoundPointerStopFollow* leave);
    FIELDS(_gate, _mark, _arrow)

private:
    void Update() override;
    void OnDisable() override { Lead(false); }  // he has gone down, where the gate isn't
    void Lead(bool on);
    engine::Ref<world::UiLocationTeleporterComponent> _gate;  // none on the ground
    engine::Ref<engine::SceneObject> _mark, _arrow;           // all of it, and what turns
    ScreenHintManager* _hints = nullptr;
    markers::RoundPointerFollow* _lead = nullptr;
    markers::RoundPointerStopFollow* _leave = nullptr;
    bool _isLeading = false;
};

}  // namespace chains
