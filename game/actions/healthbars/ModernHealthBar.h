#pragma once
// The name and health of the enemy under the crosshair.

#include "engine/container/Container.h"
#include "engine/scene/Component.h"

#include <vector>

namespace creatures {
struct EnemyModel;
class FillLine;
}  // namespace creatures
namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
struct ILocalization;
}

namespace actions {

class HelperRaycast;

class ModernHealthBarView final : public engine::Component {
public:
    FIELDS(_nameText, _fillLine, _colorLine, _decorations, _changeSpeed, _color100, _color50, _color25)
    // An enemy who is new here shows its health at once; later changes slide.
    void ShowLine(int enemy, const std::string& title, float share);
    void UpdateSecondLine();

private:
    void SetLine(float share);
    engine::Ref<engine::Text> _nameText;
    engine::Ref<creatures::FillLine> _fillLine;
    engine::Ref<engine::Image> _colorLine;
    std::vector<engine::Ref<engine::Image>> _decorations;  // they take the bar's fill and colour
    float _changeSpeed = 1;                                // of the whole in a second
    engine::Color _color100, _color50, _color25;
    int _lastId = 0;
    float _lastSecondHp = 0, _newSecondHp = 0;
};

struct IHealthBars {
    virtual ~IHealthBars() = default;
    virtual void ShowEnemy(const creatures::EnemyModel& model, float health, int id) = 0;
    virtual void Hide() = 0;
};

class ModernHealthBarManager final : public engine::Implements<IHealthBars, engine::ILateTickable> {
public:
    ModernHealthBarManager(ModernHealthBarView* view, framework::ILocalization& localization)
        : _view(view), _localization(localization) {}
    void ShowEnemy(const creatures::EnemyModel& model, float health, int id) override;
    void Hide() override;
    void LateTick() override;

private:
    engine::Ref<ModernHealthBarView> _view;
    framework::ILocalization& _localization;
};

class ModernHealthBarEnemyChecker final : public engine::Implements<engine::ITickable> {
public:
    ModernHealthBarEnemyChecker(IHealthBars& healthBars, HelperRaycast& helperRaycast)
        : _healthBars(healthBars), _helperRaycast(helperRaycast) {}
    void Tick() override;

private:
    IHealthBars& _healthBars;
    HelperRaycast& _helperRaycast;
};

}  // namespace actions
