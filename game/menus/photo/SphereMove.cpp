#include "game/menus/photo/SphereMove.h"

#include "game/menus/photo/Joystick.h"

#include <algorithm>

namespace menus::photo {

SphereMove::SphereMove(Joystick& joystick, CameraData& data) : _data(data) {
    joystick.Sideways.Listen({this, &SphereMove::Sideways});
    joystick.UpDown.Listen({this, &SphereMove::UpDown});
    joystick.Pitch.Listen({this, &SphereMove::Zoom});
}

void SphereMove::Sideways(float turn) { _data.Yaw -= turn; }
void SphereMove::UpDown(float turn) {
    _data.Pitch = std::clamp(_data.Pitch + turn, 2.f, 90.f);
    CorrectAngle();
}
void SphereMove::Zoom(float by) {
    if (by == 0) return;  // a pad tells that, too
    _data.Shoulder = std::clamp(_data.Shoulder + by, -3.f, -1.f);
    CorrectAngle();
}
void SphereMove::CorrectAngle() {
    if (_data.Shoulder > -5) _data.Pitch = std::max(_data.Pitch, 17 + 3 * _data.Shoulder);
}

}  // namespace menus::photo
