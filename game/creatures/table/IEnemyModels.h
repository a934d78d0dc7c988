#pragma once
#include <memory>
#include <string>

namespace creatures {

struct EnemyModel;

struct IEnemyModels {
    virtual ~IEnemyModels() = default;
    // A copy for whoever asks; none, with a log line, for a creature without a row.
    virtual std::shared_ptr<EnemyModel> GetModel(const std::string& uid, int playerLevel) const = 0;
};

}  // namespace creatures
