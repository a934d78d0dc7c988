#pragma once
#include "engine/core/Life.h"

namespace menus::photo {

struct Joystick;

// Where the camera stands around the player.
struct CameraData final : engine::Trackable {
    float Pitch = 20, Yaw = 0;  // degrees
    float Shoulder = -6;        // metres, behind the pivot; from -3 to -1 once it was zoomed
};

// Turns the camera about the player and zooms. It stays above the ground, the nearer it is the higher.
class SphereMove final : public engine::Trackable {
public:
    SphereMove(Joystick& joystick, CameraData& data);

private:
    void Sideways(float turn);
    void UpDown(float turn);
    void Zoom(float by);
    void CorrectAngle();
    CameraData& _data;
};

}  // namespace menus::photo
