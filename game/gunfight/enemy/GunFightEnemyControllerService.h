#pragma once
#include "engine/container/Container.h"

#include <memory>
#include <string>
#include <vector>

namespace gunfight {

class GunFightEnemyComponent;
class GunFightEnemyController;

// The level's enemies.
class GunFightEnemyControllerService final : public engine::Implements<> {
public:
    ~GunFightEnemyControllerService();
    using Controllers = std::vector<std::unique_ptr<GunFightEnemyController>>;
    void Init(Controllers controllers) { _controllers = std::move(controllers); }
    void Clear() { _controllers.clear(); }
    const Controllers& All() const { return _controllers; }

    // None, with a log line, for an unknown one.
    GunFightEnemyController* GetByModelUid(const std::string& uid) const;
    GunFightEnemyController* GetByViewName(const std::string& name) const;
    // The enemies that hear the trigger of that uid: `which` is the field of theirs that names it.
    std::vector<GunFightEnemyController*> GetByTriggerUid(std::string GunFightEnemyComponent::*which,
                                                          const std::string& uid) const;

private:
    Controllers _controllers;
};

}  // namespace gunfight
