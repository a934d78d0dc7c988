#pragma once
#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

#include <string>
#include <vector>

namespace engine {
class Group;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
struct UnloadLevel;
}  // namespace framework

namespace player {

// One text over the HUD, until it is taken away.
class UITextMessage final : public engine::Component {
public:
    FIELDS(_text)
    void Inject(framework::LocalizationManager& localization, framework::UnloadLevel& unloadLevel);
    void OnShow(const std::string& id, const std::vector<std::string>& values = {}) { Show(id, values); }
    void OnHide() { Hide(); }

private:
    void Awake() override;
    bool Show(const std::string& id, const std::vector<std::string>& values);
    bool Hide();
    void Fade(float alpha);
    void SetText();
    engine::Ref<engine::Text> _text;
    engine::Ref<engine::Group> _canvasGroup;
    framework::LocalizationManager* _localizationManager = nullptr;
    std::string _domain;
    std::vector<std::string> _values;
    bool _visible = false;
    engine::Tween _fade;
};

}  // namespace player
