#pragma once
#include "game/framework/tables/Table.h"
#include "game/player/effects/EffectData.h"
#include "game/player/effects/WindowView.h"

namespace player {

// All effects by their uid. Skills change what some of them give; a new scene begins with what is written.
class EffectsData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(NoRepeatEffects, _effects)
    std::vector<std::string> NoRepeatEffects;  // never run twice at a time

    void AfterReading() { _copyEffects = _effects; }
    void ForgetChanges();  // whoever holds an effect goes on holding it

    const std::vector<EffectData>& All() const { return _copyEffects; }
    const EffectData* GetOnStart(const std::string& signal) const;  // the one that this starts
    const EffectData* GetData(const std::string& uid) const;
    std::vector<const EffectData*> GetRealTimeEffects() const;
    int GetArmor(const std::string& item) const;
    int Gives(const std::string& item, const std::string& scale) const;    // of a meal; 0: nothing
    std::vector<WindowView> GetWindowView(const std::string& item) const;  // a line for each action
    static std::string GetHead(const std::string& uid) { return uid.substr(0, uid.find('.')); }

    // By how much a skill strengthens an effect, counted from what is written: 1.25 gives a quarter more.
    void ChangeEffectOnCoef(const std::string& uid, float coef, const std::vector<std::string>& characteristics);
    void ChangeAllEffectOnCoef(const std::string& uid, float coef);

private:
    template <class F>
    void Change(const std::string& uid, float coef, F concerns);
    std::vector<EffectData> _effects, _copyEffects;
};

}  // namespace player
