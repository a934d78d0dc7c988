#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace ui {

// The lines of the banners. A permanent one stays until it is hidden.
FLAGS(AlertTypes, Nothing = -2, First = 1, Second = 2, SecondPermanent = 4, FirstPermanent = 8, SecondEnemy = 16,
      FirstFlash = 32, Timed = 35, Permanent = 12)
ENUM(AlertActionClickType, None, Craft, LookAt, OpenJournal)

struct AlertValue {
    std::string Uid;
    AlertTypes Type = AlertTypes::First;
    int Priority = 0;
    float Time = 0;               // seconds; 0: until it is hidden
    std::string Txt;              // the text's id
    std::string LocalizationTxt;  // or the text itself
    std::string Icon;
    AlertActionClickType Action = AlertActionClickType::None;
    std::string AlertActionParameter;
    FIELDS(Uid, Type, Priority, Time, Txt, LocalizationTxt, Icon, Action, AlertActionParameter)
};

class AlertData final : public framework::DownloadableScriptableObject {
public:
    void Describe(engine::Fields& fields) { fields.Field("_res", _res); }
    const AlertValue* Get(const std::string& uid) const;

private:
    std::vector<AlertValue> _res;
};

}  // namespace ui
