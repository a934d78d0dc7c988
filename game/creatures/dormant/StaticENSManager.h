#pragma once
#include "game/ui/windows/Hud.h"
#include "game/ui/windows/Panels.h"

#include <vector>

namespace actions {
class Movement;
}
namespace app {
struct EnemyCreate;
struct EnemyDestroy;
struct LockInput;
struct PlayerLookAt;
struct StatisticsInc;
}  // namespace app
namespace engine {
class Image;
}
namespace ui {
class UISimpleButton;
}

namespace creatures {

struct IEnemyManager;

class UIStaticENSPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _icon, _button)
    void Listen(engine::Callback<> onClick);
    void Unlisten() override;
    void SetIcon(const std::string& sprite);

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<ui::UISimpleButton> _button;
};

struct StaticENSNeeds {
    using FromContainer = void;
    app::PlayerLookAt& _onLookAt;
    app::LockInput& _lockInput;
    app::EnemyCreate& _onCreate;
    app::EnemyDestroy& _onDestroy;
    app::StatisticsInc& _statisticsInc;
    actions::Movement& _player;
};

// A button that turns the player to the nearest enemy.
class StaticENSManager final : public engine::Extends<ui::PanelManager<UIStaticENSPanel>, ui::IHud>, StaticENSNeeds {
public:
    StaticENSManager(UIStaticENSPanel* view, StaticENSNeeds needs) : Extends(view), StaticENSNeeds(needs) {}
    std::string Uid() const override { return "StaticENSManager"; }
    void Listen() override;
    void Unlisten() override;

private:
    void OnLookAt();
    IEnemyManager* FindNearest() const;
    std::vector<engine::Ref<IEnemyManager>> _enemyList;
};

}  // namespace creatures
