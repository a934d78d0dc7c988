#pragma once
// Calls into the phone's own side of the program, by name. Elsewhere there is none: calls do nothing, answers are
// defaults.

#include "engine/device/Device.h"

#include <string>
#include <vector>

namespace framework {

struct INativeBridge {
    using Values = std::vector<std::string>;
    virtual ~INativeBridge() = default;
    virtual void Invoke(const std::string& method, const Values& values = {}) = 0;
    template <class T>
    T Invoke(const std::string& method, const Values& values = {}) {
        return Invoke(method, values), T{};
    }
    template <class T>
    T Get(const std::string&) {
        return {};
    }
};

// An object there, or a class with its static methods: both are reached by name.
class AndroidBridge : public INativeBridge {
public:
    AndroidBridge(engine::Device& device, std::string object) : _device(device), _object(std::move(object)) {}
    void Invoke(const std::string& method, const Values& values = {}) override {
        _device.CallHost(_object + "." + method, values);
    }

private:
    engine::Device& _device;
    const std::string _object;
};
using AndroidStaticBridge = AndroidBridge;

class EditorBridge final : public INativeBridge {
public:
    void Invoke(const std::string&, const Values& = {}) override {}
};

// Knows crashes only: a message and a stack.
class IosCrashBridge final : public INativeBridge {
public:
    explicit IosCrashBridge(engine::Device& device) : _device(device) {}
    void Invoke(const std::string&, const Values& values = {}) override {
        _device.ReportCrash(values.empty() ? "" : values[0], values.size() < 2 ? "" : values[1]);
    }

private:
    engine::Device& _device;
};

}  // namespace framework
