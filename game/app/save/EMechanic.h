#pragma once
#include "engine/core/Fields.h"

namespace app {

FLAGS(EMechanic, Nothing = 0, Move = 1, Hunger = 2, Thirst = 4, HudButtons = 8, HardCurrencyCraft = 16,
      StationInteraction = 32, UsefulHints = 64, ToolDurability = 128, ThingOffers = 256, FallInsurance = 512,
      GlobalMap = 1024, Radar = 2048, StationReplace = 4096, ManualRaftFly = 8192, Shop = 16384, Mail = 32768,
      NewGame = 65536, MainMenu = 131072, HardCurrencyLongUnlock = 262144, Noise = 524288, RaftTakeOff = 1048576,
      RaftLanding = 2097152, Look = 4194304, Recall = 8388608, IdolSpawn = 16777216, Satellites = 33554432,
      Airdrops = 67108864, Everything = -1)

}  // namespace app
