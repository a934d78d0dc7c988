#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <optional>
#include <string>

namespace framework {
struct IDataService;
}

namespace world {

struct RecallData {
    engine::Vector3 Position;
    float PlayerRotation = 0;  // degrees
    FIELDS(Position, PlayerRotation)
};

// Where the portal of each place stands, turned as the player looks who comes out of it.
class RecallSaver final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "location.recall";

    explicit RecallSaver(framework::IDataService& store) : _store(store) {}
    std::optional<RecallData> Get(const std::string& location) const;
    void Set(const std::string& location, const RecallData& data);
    void Forget(const std::string& location);  // it stands at its own place again

private:
    framework::IDataService& _store;
};

}  // namespace world
