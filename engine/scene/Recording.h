#pragma once
// The fields of a component, kept in memory to be given to its copy. Nothing goes through text, and each field is found
// by name, so a class may describe itself differently when it is read.

#include "engine/scene/References.h"

#include <cstdint>
#include <cstring>
#include <functional>
#include <string>
#include <vector>

namespace engine {

class Recording {
public:
    void Take(Component& from);
    // `twin` says what a reference to something means in the copy.
    void Give(Component& to, const std::function<Referent(const Referent&)>& twin) const;

private:
    class Recorder;
    class Player;
    std::vector<std::uint64_t> _data;
    std::vector<std::string> _texts;
    std::vector<Referent> _referents;
};

}  // namespace engine
