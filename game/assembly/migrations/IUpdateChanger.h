#pragma once
#include <string>

namespace assembly {

// Brings a save of an older version into the present form.
struct IUpdateChanger {
    virtual ~IUpdateChanger() = default;
    virtual std::string MinVersionInclusive() const = 0;  // empty: every older version
    virtual std::string MaxVersionExclusive() const = 0;
    virtual std::string Version() const = 0;  // the version for which it was written
    virtual void PreUpdateAction() = 0;       // in "Map", before anything is made from the save
    virtual void PostUpdateAction() = 0;      // in "Game", once it is loaded
};

}  // namespace assembly
