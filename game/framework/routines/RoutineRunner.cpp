#include "game/framework/routines/RoutineRunner.h"

#include "engine/container/Service.h"

namespace framework {

engine::Routine RoutineRunner::Do() { co_await engine::NextStep(); }

}  // namespace framework

SERVICE(framework::RoutineRunner)
