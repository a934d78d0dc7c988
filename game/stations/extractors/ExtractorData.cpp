#include "game/stations/extractors/ExtractorData.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"

namespace stations {

using building::NewBuildKey;

void ExtractorData::Save(const ExtractorValue& extractor) {
    for (const NewBuildKey key : engine::MembersOf<NewBuildKey>())
        if (engine::FindBy(GetAll(key), &ExtractorValue::Unique, extractor.Unique)) Save(key);
}
void ExtractorData::Remove(const std::string& unique) {
    for (const NewBuildKey key : engine::MembersOf<NewBuildKey>())
        if (engine::FindBy(GetAll(key), &ExtractorValue::Unique, unique)) RemoveAndSave(key, unique);
}

}  // namespace stations

SERVICE(stations::ExtractorData)
