#pragma once
#include "engine/core/Global.h"
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace chains {

// One target of the flying finger, which goes from each to the next: cell.Add<FlyingFingerComponent>().Set("Log", 0).
class FlyingFingerComponent final : public engine::Component {
public:
    const std::string& Uid() const { return _uid; }  // of the whole chain
    int OrderNumber() const { return _orderNumber; }
    float MoveToThisTime = 1;  // seconds
    void Set(const std::string& uid, int orderNumber);
    void Set(const std::string& uid, int orderNumber, float seconds) {
        MoveToThisTime = seconds, Set(uid, orderNumber);
    }
    bool IsEqual(const FlyingFingerComponent& other) const {
        return _uid == other._uid && _orderNumber == other._orderNumber;
    }
    FIELDS(_uid, _orderNumber, MoveToThisTime)

private:
    void OnEnable() override;
    void OnDisable() override;
    std::string _uid;
    int _orderNumber = 0;
};

// Knows all targets on the screen.
class FlyingFingerComponentKeeper {
public:
    static void Add(FlyingFingerComponent& component);  // in place of an equal one
    static void Remove(FlyingFingerComponent& component);
    static std::vector<engine::Ref<FlyingFingerComponent>> Get(const std::string& uid);  // in their order
    static bool IsRefresh();  // whether a target was added since the last question

private:
    static inline engine::Global<std::vector<engine::Ref<FlyingFingerComponent>>> _components{{},
                                                                                              engine::Renew::WithScene};
    static inline engine::Global<bool> _isRefresh{false, engine::Renew::WithScene};
};

}  // namespace chains
