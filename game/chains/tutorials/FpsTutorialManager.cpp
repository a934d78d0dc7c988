#include "game/chains/tutorials/FpsTutorialManager.h"

#include "engine/container/Service.h"
#include "game/ui/windows/WindowSignals.h"

namespace chains {

void FpsTutorialManager::Show() { _onBack.Fire(); }

}  // namespace chains

STAND_IN(chains::FpsTutorialManager)
