#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace items {

class ItemParameterValue {
public:
    FIELDS(_nameLocalizationKey, _value)
    const std::string& NameLocalization() const { return _nameLocalizationKey; }
    int Value() const { return _value; }

private:
    std::string _nameLocalizationKey;
    int _value = 0;
};
class ItemCharacteristicValue {
public:
    FIELDS(_uid, _titleLocalization, _descriptionLocalizationKey, _parameters)
    const std::string& Uid() const { return _uid; }  // of its model
    const std::string& TitleLocalization() const { return _titleLocalization; }
    const std::string& DescriptionLocalization() const { return _descriptionLocalizationKey; }
    const std::vector<ItemParameterValue>& Parameters() const { return _parameters; }

private:
    std::string _uid, _titleLocalization, _descriptionLocalizationKey;
    std::vector<ItemParameterValue> _parameters;
};

// What the showcase tells about its things.
class Items3dData final : public engine::Trackable {
public:
    FIELDS(_values)
    const std::vector<ItemCharacteristicValue>& Values() const { return _values; }

private:
    std::vector<ItemCharacteristicValue> _values;
};

}  // namespace items
