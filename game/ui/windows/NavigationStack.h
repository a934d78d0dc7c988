#pragma once
#include "engine/container/Container.h"

#include <algorithm>
#include <functional>
#include <string>
#include <vector>

namespace engine {
class World;
}
namespace framework {
struct OnLanguageChanged;
}

namespace ui {

struct IWindowManager;
struct Pause;
struct RootWindowOpened;

// A scene's open windows, the bottom one first.
class NavigationStack final : public engine::Implements<> {
public:
    using Deliver = std::function<void()>;  // hands a window its data, before it is shown

    NavigationStack(Pause& onPause, RootWindowOpened& rootWindowOpened, engine::World& world,
                    framework::OnLanguageChanged& onLanguageChanged);

    void Push(IWindowManager& window, Deliver deliver = {});
    void Pop();      // never the bottom one
    void PopFull();  // all but the bottom one
    void Unload();   // the scene goes: nothing is hidden

    IWindowManager* Current() const { return _stack.empty() ? nullptr : _stack.back(); }
    int OpenWindows() const { return int(_stack.size()); }
    bool Has(const IWindowManager* window) const { return std::ranges::count(_stack, window) > 0; }

    static bool IsRequiredUnlisten(const IWindowManager& popup);
    static std::string GetName(const IWindowManager& window);

private:
    void GiveUp(const IWindowManager& window);
    Pause& _onPause;
    RootWindowOpened& _rootWindowOpened;
    engine::World& _world;
    std::vector<IWindowManager*> _stack;
    IWindowManager* _top = nullptr;
    std::vector<IWindowManager*> _hidden;  // they still lie below, but their second opening took their view away
};

}  // namespace ui
