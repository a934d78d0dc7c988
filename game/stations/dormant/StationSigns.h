#pragma once
// What older pieces of the raft carried to be a station, a boat, or to feel who stands in them. No piece has any.

#include "engine/core/Signal.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"
#include "game/building/pieces/IDestroyable.h"

#include <string>

namespace stations {

// Tells when the piece goes.
class StationComponent final : public engine::Component, public virtual building::IDestroyable {
public:
    FIELDS(_icon, _station, Uid)
    std::string Uid;
    engine::Signal<> Disposed;
    const std::string& Icon() const { return _icon; }
    const std::string& Station() const { return _station; }
    void OnDestroyed() override { Disposed.Fire(); }

private:
    std::string _icon, _station;
};

class UIBoatComponent final : public engine::Component, public virtual building::IDestroyable {
public:
    FIELDS(_icon, Uid)
    std::string Uid;
    engine::Signal<> Disposed;
    const std::string& Icon() const { return _icon; }
    void OnDestroyed() override { Disposed.Fire(); }

private:
    std::string _icon;
};

// Whether anything is in its trigger.
class BuilderTrigger final : public engine::Component, public engine::ITouch {
public:
    FIELDS()
    bool IsTrigger() const { return _inside > 0; }

private:
    void OnEnter(engine::Collider&) override { ++_inside; }
    void OnLeave(engine::Collider&) override { --_inside; }
    int _inside = 0;
};

}  // namespace stations
