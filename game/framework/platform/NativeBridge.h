#pragma once
// Calls into the phone's own side of the program, by name. Elsewhere there is none: calls do nothing, answers are
// defaults.

#include "engine/core/Text.h"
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

// An Android object, or a class with its static methods: both are found by name.
class AndroidBridge : public INativeBridge {
public:
    AndroidBridge(engine::Device& device, std::string object) : _device(device), _object(std::move(object)) {}
    using INativeBridge::Invoke;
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
    using INativeBridge::Invoke;
    void Invoke(const std::string&, const Values& = {}) override {}
};

// On an iPhone only crashes can be reported, each by a message and a stack.
class IosCrashBridge final : public INativeBridge {
public:
    explicit IosCrashBridge(engine::Device& device) : _device(device) {}
    using INativeBridge::Invoke;
    void Invoke(const std::string&, const Values& values = {}) override {
        _device.ReportCrash(values.empty() ? "" : values[0], values.size() < 2 ? "" : values[1]);
    }

private:
    engine::Device& _device;
};

namespace olvane {

// The same, for arguments of any type.
class AndroidBridge {
public:
    AndroidBridge(engine::Device& device, std::string object) : _bridge(device, std::move(object)) {}
    template <class... A>
    void Invoke(const std::string& method, const A&... arguments) {
        _bridge.Invoke(method, {engine::Format("{0}", arguments)...});
    }
    template <class... A>
    void InvokeStatic(const std::string& method, const A&... arguments) {
        Invoke(method, arguments...);
    }
    template <class T, class... A>
    T Get(const std::string& method, const A&... arguments) {
        return Invoke(method, arguments...), T{};
    }

private:
    framework::AndroidBridge _bridge;
};

}  // namespace olvane
}  // namespace framework
