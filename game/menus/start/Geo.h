#pragma once
#include "engine/container/Container.h"
#include "engine/core/Fields.h"
#include "engine/core/Global.h"

#include <optional>
#include <string>

namespace engine {
class Reachability;
class Resources;
class Web;
struct WebAnswer;
}  // namespace engine

namespace menus {

struct GeoData {
    std::string coutry, city, ip;
    float latitude = 0, longitude = 0;
    int tier = 0;  // of the country, from 1 to 4
    bool gdpr = false;
    std::string fs;  // the server's prefix
    FIELDS(coutry, city, ip, latitude, longitude, tier, gdpr, fs)
};

// Where the player is. The address is a setting: content/tables/Links.json.
class Geo final : public engine::Implements<> {
public:
    using Answer = engine::Callback<const std::optional<GeoData>&>;  // none after a failure

    Geo(engine::Web& web, engine::Reachability& reachability, engine::Resources& resources);
    void GetGdpr(engine::Callback<bool> answer);  // whether consent must be asked for; a failed lookup counts as yes
    void GetWebData(Answer answer);
    void GetWebData(const std::string& url, Answer answer);

    static int Tier() { return tier; }                      // from 0; -1 for a country without one
    static const std::string& Prefix() { return *prefix; }  // of the server that sends the assets

private:
    void OnAnswer(const engine::WebAnswer& answer, const Answer& told);
    engine::Web& _web;
    engine::Reachability& _reachability;
    const std::string _url;
    std::string _failure;
    static inline engine::Global<int> tier{0};
    static inline engine::Global<std::string> prefix{"fs"};
};

}  // namespace menus
