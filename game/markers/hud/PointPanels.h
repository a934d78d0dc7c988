#pragma once
// The panels of most kinds of points. Those of gates and locks have files of their own.

#include "engine/container/Requests.h"
#include "game/markers/hud/APointPanel.h"

namespace actions {
class Movement;
}
namespace app {
struct PlayerLookAt;
}
namespace assembly {
class RaycastRules;
}

namespace markers {

class InteractivePointsActivationService;
class InteractivePointsData;

// Words and pictures: PlaceholderText, PlaceholderTextIcon, TextVisual, Hint.
class InteractivePointTextPanel final : public APointPanel {
public:
    FIELDS_AFTER(APointPanel)
};

// A note, which goes for good once it was read.
class InteractivePointLorPanel final : public APointPanel {
public:
    void Inject(InteractivePointsActivationService& points) { _points = &points; }
    FIELDS_AFTER(APointPanel)
    void OnEnable() override { SaysSomethingNew(); }

private:
    double SecondsToRead() const override { return 1; }  // who runs up and presses wants to read it
    bool Press(InteractivePointComponent& point) override;
    InteractivePointsActivationService* _points = nullptr;
};

// Turns the player's eyes to what it speaks of.
class InteractivePointLookPanel final : public APointPanel {
public:
    void Inject(InteractivePointsData& data, app::PlayerLookAt& lookAt) { _data = &data, _lookAt = &lookAt; }
    FIELDS_AFTER(APointPanel)

private:
    bool Press(InteractivePointComponent& point) override;
    InteractivePointsData* _data = nullptr;
    app::PlayerLookAt* _lookAt = nullptr;
};

// Does with its thing what a tap on that does, from any distance: AutoPanel, AutoHintPanel.
class InteractivePointAutoPanel final : public APointPanel {
public:
    void Inject(assembly::RaycastRules& rules, actions::Movement& player) { _rules = &rules, _player = &player; }
    FIELDS_AFTER(APointPanel)

private:
    bool Press(InteractivePointComponent& point) override;
    assembly::RaycastRules* _rules = nullptr;
    actions::Movement* _player = nullptr;
};

}  // namespace markers
