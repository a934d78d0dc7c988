#pragma once
// Panels are smaller views that stand inside a host view. The HUD is such a host: it shows every panel that is bound as
// IHud.

#include "engine/container/Service.h"
#include "game/ui/windows/WindowManager.h"

#include <string>

namespace ui {

struct IPanel {
    virtual ~IPanel() = default;
    virtual std::string Uid() const = 0;
    virtual void Attach(engine::Transform& parent) = 0;
    virtual void Detach() = 0;
    virtual void Listen() = 0;
    virtual void Unlisten() = 0;
};

struct IPanelContainer : virtual IWindowPrefab {
    virtual void Attach(IPanel& panel) = 0;
    virtual void Detach(IPanel& panel) = 0;
};

class AbstractPanel : public engine::Component {
public:
    void Inject(WindowOpened* windowOpened) { _windowOpened = windowOpened; }
    virtual void Attach(engine::Transform& parent);
    virtual void Attach() { Object().SetActive(true); }
    virtual void Detach();
    virtual void Unlisten() {}
    void Describe(engine::Fields&) {}

private:
    WindowOpened* _windowOpened = nullptr;
};

class AbstractPanelWindowPrefab : public engine::Component, public virtual IPanelContainer {
public:
    void Inject(WindowOpened* windowOpened) { _windowOpened = windowOpened; }
    void Show(engine::Callback<> listen) override;
    void Hide(engine::Callback<> onComplete) override;
    void Animate() final {}
    void Describe(engine::Fields&) {}

private:
    WindowOpened* _windowOpened = nullptr;
};

class AbstractPanelManager : public engine::Implements<IPanel> {
public:
    virtual ~AbstractPanelManager() = default;
    void Attach(engine::Transform& parent) override {
        if (_view) _view->Attach(parent);
    }
    void Detach() override {
        if (_view) _view->Detach();
    }
    void Unlisten() override {
        if (_view) _view->Unlisten();
    }

protected:
    explicit AbstractPanelManager(AbstractPanel* view) : _view(view) {}

private:
    engine::Ref<AbstractPanel> _view;
};

// The same for a view of a known class, which is at hand as _view.
template <class View>
class PanelManager : public AbstractPanelManager {
protected:
    explicit PanelManager(View* view) : AbstractPanelManager(view), _view(view) {}
    const engine::Ref<View> _view;
};

// The manager of a host. T is the interface by which its panels are bound; they are attached before the window shows
// first.
template <class T>
class PanelWindowManager : public AbstractWindowManager {
public:
    void Listen() override {
        for (T* panel : _panels) panel->Listen();
    }
    void Unlisten() override {
        for (T* panel : _panels) panel->Unlisten();
        AbstractWindowManager::Unlisten();
    }

protected:
    PanelWindowManager(IPanelContainer* view, engine::All<T> panels)
        : AbstractWindowManager(view), _panels(std::move(panels)) {
        if (view)
            for (T* panel : _panels) view->Attach(*panel);
    }

private:
    const std::vector<T*> _panels;
};

}  // namespace ui
