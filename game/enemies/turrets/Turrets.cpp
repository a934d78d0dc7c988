#include "game/enemies/turrets/Turrets.h"

#include "engine/core/Find.h"

namespace enemies {

const Turret* Turrets::Find(const std::string& uid) const { return engine::FindBy(List, &Turret::Uid, uid); }

}  // namespace enemies

TABLE(enemies::Turrets, "Turrets")
