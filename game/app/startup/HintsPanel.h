#pragma once
// Tips on the loading screen, one at a time. The next run of the game goes on where this one stopped.

#include "game/framework/tables/Table.h"
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace engine {
class Later;
class Random;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
struct IDataService;
}  // namespace framework

namespace app {

struct HintValue {
    std::string Uid;  // its text is "Hints.UID"
    int Order = 0;
    bool Visible = true;
    FIELDS(Uid, Order, Visible)
};

class HintsData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_hints)
    void Initialize();
    int Size() const { return static_cast<int>(_orderedHints.size()); }
    std::string Get(int index) const;  // behind the last comes the first; empty without visible tips
    std::string GetRandom(engine::Random& random) const;

private:
    std::vector<HintValue> _hints;
    std::vector<std::string> _orderedHints;
};

class HintsPanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _hint, _isRandom, _hintDuration)
    void SetHint(const std::string& text);
    bool IsRandom() const { return _isRandom; }
    float Duration() const { return _hintDuration; }

private:
    engine::Ref<engine::Text> _hint;
    bool _isRandom = false;
    float _hintDuration = 6;
};

class HintsPanelManager final : public ui::PanelManager<HintsPanelView> {
public:
    static constexpr const char* HINT_IDX_KEY = "hint.show";

    HintsPanelManager(HintsPanelView* view, framework::IDataService& dataService, HintsData& hintsData,
                      framework::LocalizationManager& localization, engine::Random& random, engine::Later& later);
    std::string Uid() const override { return "HintsPanel"; }
    void Attach(engine::Transform& parent) override;
    void Detach() override;
    void Listen() override {}
    void ShowNextHint();

private:
    void LoadHintIdx();
    void SaveHintIdx();

    framework::IDataService& _dataService;
    HintsData& _hintsData;
    framework::LocalizationManager& _localization;
    engine::Random& _random;
    engine::Later& _later;
    engine::Handle _next;
    int _hintIdx = 0;
};

}  // namespace app
