#include "game/markers/texts/TextMarkerShowSystem.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/pieces/BuildNow.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/markers/texts/TextMarkerControllers.h"
#include "game/markers/texts/TextMarkersData.h"
#include "game/world/places/MapLocationSignals.h"

#include <algorithm>

namespace markers {

TextMarkerShowSystem::TextMarkerShowSystem(TextMarkerShowSystemNeeds needs)
    : TextMarkerShowSystemNeeds(std::move(needs)) {
    // A text that one key both shows and hides ends hidden.
    for (const bool shown : {true, false})
        for (const TextMarkerModel& row : _data.Data)
            for (const std::string& key : shown ? row.ShowEvents : row.HideEvents)
                _events[key].emplace_back(row.Uid, shown);
    _statisticsHappened.Listen(this, [this](const std::string& key, int) { OnStatistics(key); });
    _locationCreated.Listen(this, [this](const std::string&, engine::SceneObject& root) { SetMarkerComponents(root); });
    _buildNow.Listen(this, [this](const building::NewBuildValue& piece, engine::SceneObject& object) {
        if (piece.Uid == "Burner") SetMarkerComponents(object);
    });
}

void TextMarkerShowSystem::SetMarkerComponents(const engine::SceneObject& root) {
    std::erase(_components, nullptr);
    for (auto* label : root.GetAllBelow<TextMarkerComponent>(engine::Inactive::Include))
        if (std::ranges::find(_components, label) == _components.end()) _components.emplace_back(label);
    for (const auto& [uid, shown] : std::exchange(_pending, {})) Show(uid, shown);
}

void TextMarkerShowSystem::OnStatistics(const std::string& key) {
    const auto event = _events.find(key);
    if (event == _events.end()) return;
    for (const auto& [uid, shown] : event->second) Show(uid, shown);
}

void TextMarkerShowSystem::Show(const std::string& uid, bool shown) {
    const auto label = std::ranges::find_if(_components, [&](const auto& each) { return each && each->Uid() == uid; });
    if (label == _components.end()) {
        _pending[uid] = shown;
        return;
    }
    const auto controller = std::ranges::find(_controllers, (*label)->Type, &ITextMarkerController::Type);
    if (controller == _controllers.end())
        (*label)->Show(shown, ITextMarkerController::APPEARANCE_TIME);
    else
        (*controller)->Show(**label, shown);
}

}  // namespace markers

TABLE(markers::TextMarkersData, "TextMarkersData")
SERVICE(markers::TextMarkerShowSystem)
