#include "game/actions/arms/ArmsToolsPool.h"

#include "engine/scene/SceneObject.h"
#include "game/actions/arms/ArmsData.h"
#include "game/app/assets/AssetsBundlesState.h"

#include <algorithm>

namespace actions {

void ArmsToolsPool::Init(const ArmsData& data, Make make) {
    _data = &data, _make = std::move(make);
    for (const char* always : {"Hands", "Hammer", "ZarrowHook"})
        if (const Tools* row = data.Find(always)) AddTool(*row);
    _current = Find("Hands");
}

const ToolsSettings& ArmsToolsPool::AddTool(const Tools& row) {
    return _tools.emplace_back(ToolsSettings{&row, row.Name == "Hands" ? nullptr : _make(row)});
}
const ToolsSettings* ArmsToolsPool::Find(const std::string& uid) const {
    const auto found = std::ranges::find_if(_tools, [&](const ToolsSettings& each) { return each.Row->Name == uid; });
    return found == _tools.end() ? nullptr : &*found;
}

void ArmsToolsPool::SetCurrent(const std::string& uid) {
    _current = Find(uid);
    const Tools* row = _current ? nullptr : _data->Find(uid);
    if (!row) return;
    if (!row->IsInAssetBundle || app::AssetsBundlesState::IsLoaded)
        _current = &AddTool(*row);
    else if (std::ranges::find(_waiting, row) == _waiting.end())
        _waiting.push_back(row);
}

void ArmsToolsPool::Activate(const std::string& uid) {
    _current = Find(uid);
    if (_current && !_current->ObjectMesh) _current = nullptr;
    ShowCurrent();
}
void ArmsToolsPool::ShowCurrent() {
    for (const ToolsSettings& each : _tools)
        if (each.ObjectMesh) each.ObjectMesh->SetActive(&each == _current);
}

void ArmsToolsPool::OnAssetsLoaded() {
    for (const Tools* row : std::exchange(_waiting, {}))
        if (!Find(row->Name)) AddTool(*row);
}

}  // namespace actions
