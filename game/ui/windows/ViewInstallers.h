#pragma once
// Bases of the game's installers. Each binds its managers itself, and its views by these lines:
//
//     void KettleInstaller::InstallBindings() {
//         Bind<KettleWindowManager>();
//         BindWindow<KettleView>("Kettle");          content/templates/Windows/Kettle.json
//     }

#include "game/ui/windows/ViewBindings.h"

namespace ui {

class SimpleBaseMonoInstaller : public engine::Installer {
protected:
    void BindWindowStack();  // what opens and closes windows, once in each scene that has any

    template <class View, class Layer>
    void BindView(const std::string& name) {
        if (!IsWritten(engine::IdOf<View>())) return void(Bind<View>());
        GetContainer()
            .BindFrom<View>([name](const engine::Request& request) {
                auto& layer = request.container.Resolve<Layer>();
                return static_cast<View*>(MakeView(request.container, layer, name, engine::IdOf<View>()));
            })
            .Single();
    }

    template <class T>
    void BindWindow(const std::string& name) {  // parked until it is shown, as most are
        BindView<T, UiHudInvisible>(name);
    }
    template <class T>
    void BindInterfaceWindow(const std::string& name) {
        BindView<T, UIHudInterface>(name);
    }
    template <class T>
    void BindControllerWindow(const std::string& name) {
        BindView<T, UIHudController>(name);
    }
    template <class T>
    void BindDialogsWindow(const std::string& name) {
        BindView<T, UIHudDialogs>(name);
    }
    template <class T>
    void BindPerspectiveWindow(const std::string& name) {
        BindView<T, UIHudPerspective>(name);
    }
};

// Four steps, in this order: managers, windows, signals, others.
class BaseMonoInstaller : public SimpleBaseMonoInstaller {
public:
    void InstallBindings() final;

protected:
    virtual void InstallSignals() = 0;
    virtual void InstallWindows() = 0;
    virtual void InstallManagers() = 0;
    virtual void InstallOthers() = 0;
};

}  // namespace ui
