/*
 * Declares the service behind IArtefactShower, which makes rows from the artefact records, the
 * player's totals and the comparison with the picked thing. Its public methods are const and
 * return rows by value, so a caller may keep or change them freely.
 */
#pragma once
#include "engine/container/Container.h"
#include "game/items/artefacts/IArtefactShower.h"

namespace app {
class ExtraSettings;
}
namespace framework {
class LocalizationManager;
}

namespace items {

class FightParameters;
class GetSummaryInfo;
struct FightParameterValue;
struct IArtefactsContainer;
struct IPlayerParameters;

// Holds references only, so what they refer to must outlive the manager. As a base it lets the
// methods use these names directly.
struct ArtefactShowerManagerNeeds {
    using FromContainer = void;
    framework::LocalizationManager& _localization;
    app::ExtraSettings& _extraSettings;
    FightParameters& _fightParameters;
    IArtefactsContainer& _artefacts;
    IPlayerParameters& _parameters;
    GetSummaryInfo& _comparison;
};

class ArtefactShowerManager final : public engine::Implements<IArtefactShower>, ArtefactShowerManagerNeeds {
public:
    explicit ArtefactShowerManager(ArtefactShowerManagerNeeds needs) : ArtefactShowerManagerNeeds(needs) {}
    Rows GetArtefactInfo(int artefactUnique) const override;
    Rows GetCompareWithPreviousInfo(int artefactUnique) const override;
    std::optional<WindowView> GetPlayerParameter(FightParametersType type) const override;
    Rows GetPlayerParameters() const override;
    Rows GetSummaryParameters() const override;

private:
    WindowView NewRow(FightParametersType type) const;
    WindowView RowOf(const FightParameterValue& value) const;
    // A change of 0 sets only the colour and leaves the text as it is.
    static void SetAddValue(WindowView& row, int change, const char* unit);
    std::string SummaryOf(FightParametersType type) const;
    int ChangeOf(FightParametersType type) const;
};

}  // namespace items
