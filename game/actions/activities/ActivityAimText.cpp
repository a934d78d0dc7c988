#include "game/actions/activities/ActivityAimText.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/actions/activities/IActivity.h"
#include "game/framework/localization/Localization.h"

namespace actions {

void ActivityAimText::SetText(const IActivityNonThing& activity) { SetText(activity.ActionTextForAim()); }
void ActivityAimText::SetText(const std::string& key) {
    const std::string text = key.empty() ? std::string() : _localization.Get(key);
    AIM_TEXT = text == framework::LocalizationManager::EXEPTION ? std::string() : engine::Upper(text);
}

}  // namespace actions

SERVICE(actions::ActivityAimText)
