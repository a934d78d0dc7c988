#include "game/menus/start/Geo.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/device/Reachability.h"
#include "engine/web/Web.h"
#include "game/app/settings/Links.h"

#include <algorithm>

namespace menus {
namespace {

constexpr float Timeout = 7;
constexpr int Tiers = 4;

// One label of a host's name: whatever else comes from outside would lead the downloads elsewhere.
bool IsLabel(const std::string& text) {
    return !text.empty() && text.size() < 64 && text.front() != '-' && text.back() != '-' &&
           std::all_of(text.begin(), text.end(),
                       [](char c) { return (c >= 'a' && c <= 'z') || (c >= '0' && c <= '9') || c == '-'; });
}

}  // namespace

Geo::Geo(engine::Web& web, engine::Reachability& reachability, engine::Resources& resources)
    : _web(web), _reachability(reachability), _url(app::Links::Read(resources).Geo) {}

void Geo::GetGdpr(engine::Callback<bool> answer) {
    GetWebData({this, [this, answer = std::move(answer)](const std::optional<GeoData>& data) {
                    if (!data) engine::Log("[Zude] Geo Error in GetGdpr, message = " + _failure);
                    answer(!data || data->gdpr);
                }});
}

void Geo::GetWebData(Answer answer) { GetWebData(_url, std::move(answer)); }

void Geo::GetWebData(const std::string& url, Answer answer) {
    if (url.empty() || !_reachability.Reachable()) {
        _failure = url.empty() ? "no address is set" : "no network";
        return answer(std::nullopt);
    }
    _web.Send(
        {.Url = url, .Timeout = Timeout},
        {this, [this, told = std::move(answer)](const engine::WebAnswer& answered) { OnAnswer(answered, told); }});
}

void Geo::OnAnswer(const engine::WebAnswer& answer, const Answer& told) {
    GeoData data;
    if (!answer.Ok() || !engine::FromJson(answer.Body, data)) {
        _failure = answer.Ok() ? "the answer can't be read" : answer.Error;
        return told(std::nullopt);
    }
    tier = data.tier >= 1 && data.tier <= Tiers ? data.tier - 1 : -1;
    if (IsLabel(data.fs)) prefix = data.fs;
    told(data);
}

}  // namespace menus

SERVICE(menus::Geo)
