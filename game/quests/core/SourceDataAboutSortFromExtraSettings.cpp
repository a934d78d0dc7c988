#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/app/settings/ExtraSettings.h"

namespace quests {

class SourceDataAboutSortFromExtraSettings final : public engine::Implements<ISourceDataAboutSort> {
public:
    explicit SourceDataAboutSortFromExtraSettings(app::ExtraSettings& settings) : _settings(settings) {}
    std::vector<AboutSortValue> GetData(ModernQuestKind kind) const override {
        const auto* data = engine::FindBy(_settings.SortQuestsData, &AboutSortData::QuestKind, kind);
        return data ? data->SortData : std::vector<AboutSortValue>();
    }

private:
    app::ExtraSettings& _settings;
};

}  // namespace quests

SERVICE(quests::SourceDataAboutSortFromExtraSettings)
