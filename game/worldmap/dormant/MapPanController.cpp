/*
 * Each tick hands the joystick's pitch as x and its yaw as z, with no height, to the ground's
 * Move.
 */
#include "game/worldmap/dormant/MapPanController.h"

#include "engine/container/Service.h"
#include "game/framework/controls/JoysPlayer.h"
#include "game/worldmap/menumap/MapCameraManager.h"

namespace worldmap {

void MapPanController::Tick() {
    const framework::JoysPlayer& joys = _joys.Joys();
    _ground.Move({joys.Pitch.Value(), 0, joys.Yaw.Value()}, _dummy);
}

}  // namespace worldmap

SERVICE(worldmap::MapPanController)
