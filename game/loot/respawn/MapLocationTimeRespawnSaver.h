#pragma once
#include "engine/container/Container.h"

#include <cstdint>
#include <string>
#include <vector>

namespace loot {

// When a place fills up again: a while after something was first taken there.
class MapLocationTimeRespawnSaver final : public engine::Implements<> {
public:
    using Listener = engine::Callback<const std::vector<std::string>& /*locations*/>;

    void Activate(const std::string& /*location*/) {}  // a running time goes on
    void Listen(Listener) {}                           // to the places whose time has come
    void Unlisten(const Listener&) {}
    std::int64_t RemainingTimeToRespawnResources(const std::string& /*location*/) { return 0; }  // ticks; 0: none runs
};

}  // namespace loot
