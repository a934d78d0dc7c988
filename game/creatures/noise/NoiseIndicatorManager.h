#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/ui/windows/Hud.h"
#include "game/ui/windows/Panels.h"

#include <vector>

namespace actions {
class Movement;
}
namespace engine {
class Group;
class Image;
class Tweens;
}  // namespace engine

namespace creatures {

class FillLineRadial;
struct NoiseSettings;

// The ring around the small map: noise on its left, anxiety on its right, and arrows while anxiety rises.
class NoiseIndicatorView final : public ui::AbstractPanel {
public:
    void Inject(engine::Tweens& tweens) { _tweens = &tweens; }
    FIELDS_AFTER(ui::AbstractPanel, _noiseLine, _anxietyLine, _arrows, _canGroup, _hint)
    void Show(bool on);
    void ShowArrows(bool on);
    void ShowNoise(float share);
    void ShowAnxiety(float share);

private:
    void Awake() override;
    void Update() override;
    void ShowNow(bool on);
    engine::Ref<FillLineRadial> _noiseLine, _anxietyLine;
    std::vector<engine::Ref<engine::SceneObject>> _arrows;
    engine::Ref<engine::Group> _canGroup;
    engine::Ref<engine::Image> _hint;
    engine::Tweens* _tweens = nullptr;
    bool _isShow = false;
    float _noise = 0;
};

struct SavedHintCount {
    int Count = 0;
    void DescribeValue(engine::Fields& fields) { fields.Value(Count); }
    bool operator==(const SavedHintCount&) const = default;
};

// Explains the ring in the first few games in which it fills.
class ShowHintFirstTime final : public engine::Implements<> {
public:
    using Saved = app::SavedRecord<SavedHintCount, "first.time.noise.counter">;
    ShowHintFirstTime(Saved saved, engine::World& world) : _saved(std::move(saved)), _world(world) {}
    static constexpr int MAX_SHOW_COUNT = 3;  // it is shown once more than that
    void Show();

private:
    Saved _saved;
    engine::World& _world;
};

struct NoiseIndicatorNeeds {
    using FromContainer = void;
    const NoiseSettings& _settings;
    ShowHintFirstTime& _hint;
    actions::Movement& _player;
};

class NoiseIndicatorManager final : public engine::Extends<ui::PanelManager<NoiseIndicatorView>, ui::IHud>,
                                    NoiseIndicatorNeeds {
public:
    NoiseIndicatorManager(NoiseIndicatorView* view, NoiseIndicatorNeeds needs)
        : Extends(view), NoiseIndicatorNeeds(needs) {}
    std::string Uid() const override { return "NoiseIndicator"; }
    void Listen() override {}
    void ShowIndicator(bool on);
    void ShowNoise(float noise);
    void ShowAnxiety(float anxiety);
    void ShowArrows(bool on);

private:
    bool IsVisible() const;
    bool _isHintShowed = false;  // in this scene
};

}  // namespace creatures
