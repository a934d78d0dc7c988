#pragma once
#include "engine/core/Life.h"

#include <deque>
#include <functional>
#include <string>
#include <vector>

namespace engine {
class SceneObject;
}

namespace actions {

struct ArmsData;
struct Tools;

// A tool that was in his hands once. Its object is only shown and hidden from then on.
struct ToolsSettings {
    const Tools* Row = nullptr;
    engine::Ref<engine::SceneObject> ObjectMesh;  // none for bare hands
};

class ArmsToolsPool final : public engine::Trackable {
public:
    using Make = std::function<engine::SceneObject*(const Tools&)>;  // hidden; none if there is no template
    void Init(const ArmsData& data, Make make);

    // The tool in his hands now, in sight or not; none if the table doesn't know it, or it is still to load.
    const ToolsSettings* Current() const { return _current; }
    void SetCurrent(const std::string& uid);
    void Activate(const std::string& uid);  // shows it and hides the others; what has no object leaves none current
    void ShowCurrent();
    void OnAssetsLoaded();  // makes what has waited

private:
    const ToolsSettings& AddTool(const Tools& row);
    const ToolsSettings* Find(const std::string& uid) const;

    const ArmsData* _data = nullptr;
    Make _make;
    std::deque<ToolsSettings> _tools;
    std::vector<const Tools*> _waiting;  // for the assets
    const ToolsSettings* _current = nullptr;
};

}  // namespace actions
