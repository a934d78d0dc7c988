#pragma once
#include "engine/core/Global.h"
#include "engine/scene/Component.h"
#include "engine/time/Routine.h"

namespace framework {

// After Invoke the objects of all Restartables run their operation "Restart" at the frame's end, unless it is blocked.
class Restartable final : public engine::Component {
public:
    static void Invoke(engine::World& world);
    void TryToRestart();
    static void Block() { _block = true; }
    static void Unblock() { _block = false; }

private:
    engine::Routine RestartAll();
    static engine::Global<bool> _block;
};

}  // namespace framework
