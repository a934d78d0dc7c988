#include "game/ui/windows/PrefabsFactory.h"

#include "engine/container/Service.h"
#include "game/ui/windows/IWindowManager.h"

namespace ui {

IWindowManager* PrefabsFactory::TryGet(engine::TypeId type) { return _container.TryResolveAs<IWindowManager>(type); }

IWindowManager* PrefabsFactory::Get(engine::TypeId type) {
    IWindowManager* window = TryGet(type);
    if (!window) engine::LogError("a window was asked for that nobody has bound");
    return window;
}

}  // namespace ui

SERVICE(ui::PrefabsFactory)
