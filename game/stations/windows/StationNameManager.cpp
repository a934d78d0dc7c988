/*
 * Looks up a station's name by its key and shows it in capitals in a panel.
 */
#include "game/stations/windows/StationNameManager.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"

namespace stations {

void StationNameView::Set(const std::string& text) { _text->SetText(text); }
void StationNameManager::Set(const std::string& station) {
    // Without a view the call does nothing, so callers needn't check.
    if (_view) _view->Set(engine::Upper(_localization.Get(station, "Name")));
}

}  // namespace stations

COMPONENT(stations::StationNameView)
SERVICE(stations::StationNameManager)
