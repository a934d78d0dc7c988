#pragma once
#include "game/ui/windows/Hud.h"

namespace app {
struct StatisticsAdd;
}

namespace player {

class UiEffect;
class UiEffectPanel;
struct EffectData;

// The HUD's row of effects.
class EffectPanelManager final : public engine::Extends<ui::PanelManager<UiEffectPanel>, ui::IHud> {
public:
    EffectPanelManager(UiEffectPanel* view, engine::Container& di, app::StatisticsAdd& statisticsAdd)
        : Extends(view), _di(di), _statisticsAdd(statisticsAdd) {}
    std::string Uid() const override { return "EffectPanelManager"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override {}

    // Returns the new icon; none if the icon of the same head was changed, or the effect has no icon.
    UiEffect* Show(const EffectData& effect);
    UiEffect* Find(const std::string& uid) const;  // by its head
    void RemoveEffect(const std::string& uid);

private:
    engine::Container& _di;
    app::StatisticsAdd& _statisticsAdd;
};

}  // namespace player
