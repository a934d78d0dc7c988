/*
 * Imitates adverts, a shop, consent, notifications, analytics and a game server inside the
 * program. Calls read the shared settings to choose an outcome, and most results go through
 * Answers, so the caller gets control back before its callback or signal is due. Purchases are the
 * one thing written to disk here; the rest lives in memory. The order of calls matters for
 * adverts, where Load must have answered before Show can succeed, and for consent, where Update,
 * Load and Show follow each other.
 */
#include "engine/device/LocalServices.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/storage/Files.h"

#include <algorithm>

namespace engine {

// --- Adverts ---

void LocalAdverts::Tell(double seconds, Signal<int>& event) {
    // The number is copied now, so a later Show can't change what this event reports. The signal
    // is held by reference and must outlive the wait.
    _answers.In(seconds, [&event, showing = _showings] { event.Fire(showing); });
}

void LocalAdverts::Load(AdvertKind kind) {
    if (_settings.Adverts == AdvertOutcome::Silent) return;
    // Decided at the call: a setting changed during the half second doesn't alter this answer.
    const bool comes = _settings.Reachable && _settings.Adverts != AdvertOutcome::Unavailable;
    _answers.In(0.5, [this, kind, comes] {
        _ready[static_cast<int>(kind)] = comes;
        (comes ? Ready : Unavailable).Fire(kind);
    });
}

int LocalAdverts::Show(AdvertKind kind, const std::string& placement) {
    ++_showings;
    // Showing uses up the loaded advert whatever the outcome, so the next Show needs another Load.
    const bool isReady = std::exchange(_ready[static_cast<int>(kind)], false);
    if (_settings.Adverts == AdvertOutcome::Silent) return _showings;
    if (!isReady || _settings.Adverts == AdvertOutcome::Failed) return Tell(0, Failed), _showings;
    Tell(0, Opened);
    _answers.In(0, [this, kind, placement] { Impression.Fire({kind, placement, 0.01}); });
    // ClosedEarly opens and closes like Watched but brings no reward, and kinds other than
    // Rewarded never bring one.
    if (kind == AdvertKind::Rewarded && _settings.Adverts == AdvertOutcome::Watched) Tell(1, Rewarded);
    Tell(1, Closed);
    return _showings;
}

// --- Store ---

LocalStore::LocalStore(const StandIns& settings, Answers& answers, Files& files)
    : _settings(settings), _answers(answers), _files(files), _file(Files::Join(files.Saves(), "purchases.json")) {
    SetCurrency("$");
    if (auto text = _files.Read(_file); text && !FromJson(*text, _owned)) {
        std::string aside;
        int number = 0;
        // Tries "purchases.json.unreadable1", then 2 and so on, until a name is free, so that
        // files set aside earlier are kept.
        do aside = _file + ".unreadable" + ToText(++number);
        while (_files.Exists(aside));
        LogError("[LocalStore] " + _file + " can't be read, kept as " + aside);
        _files.Move(_file, aside);
    }
}

void LocalStore::Offer(std::vector<StoreProduct> products) {
    for (StoreProduct& product : products) {
        // A product offered again replaces its older entry and moves to the end. Pointers from
        // Find don't survive this.
        std::erase_if(_products, [&](const StoreProduct& known) { return known.Id == product.Id; });
        _products.push_back(std::move(product));
    }
}

const StoreProduct* LocalStore::Find(const std::string& id) const {
    for (const StoreProduct& product : _products)
        if (product.Id == id) return &product;
    return nullptr;
}

void LocalStore::Buy(const std::string& id, Callback<PurchaseResult> answered) {
    _answers.In(0.5, [this, id, answered = std::move(answered)] {
        const StoreProduct* product = Find(id);
        // Worked out when the answer falls due, so products offered and settings changed during
        // the half second still count. Without a connection even an unknown id gives Failed, not
        // Invalid.
        const PurchaseResult result = !_settings.Reachable ? PurchaseResult::Failed
                                      : !product           ? PurchaseResult::Invalid
                                                           : _settings.Purchases;
        // The pointer can't be null here, since Invalid and Failed come after Fake. Credit gets a
        // copy because its listeners may call Offer, which would leave the pointer dangling.
        if (result <= PurchaseResult::Fake) Credit(StoreProduct(*product));
        answered(result);
    });
}

void LocalStore::Credit(const StoreProduct& product) {
    // Consumables are never listed as owned. Buying an owned lasting product again changes no list
    // and fires only Credited.
    if (product.Kind != ProductKind::Consumable && !Owns(product.Id)) {
        _owned.push_back(product.Id);
        _files.Write(_file, ToJson(_owned));
        OwnedChanged.Fire();
    }
    Credited.Fire(product.Id);
}

double LocalStore::Price(const std::string& id) const {
    const StoreProduct* product = Find(id);
    return product ? product->Price : 0;
}
std::string LocalStore::PriceText(const std::string& id) const { return Find(id) ? Format("{0:C2}", Price(id)) : ""; }
bool LocalStore::Owns(const std::string& id) const {
    return std::find(_owned.begin(), _owned.end(), id) != _owned.end();
}

// --- Consent ---

void LocalConsent::Update(Callback<bool> answered) {
    const bool known = _settings.Reachable && _settings.Consent != ConsentStatus::Unknown;
    // Once obtained, consent stays so until Reset, whatever the settings say later. When nothing
    // is known the old status stays and the answer is false.
    if (known && _status != ConsentStatus::Obtained) _status = _settings.Consent;
    _answers.Give(std::move(answered), known);
}
void LocalConsent::Load(Callback<bool> answered) {
    _loaded = _settings.Reachable;
    _answers.Give(std::move(answered), _loaded);
}
void LocalConsent::Show(Callback<bool> answered) {
    // With Required, a form that was loaded turns the status to Obtained. Without a Load the
    // answer is false and the status stays.
    const bool agreed = _loaded || _status == ConsentStatus::Obtained;
    if (agreed && _status == ConsentStatus::Required) _status = ConsentStatus::Obtained;
    _answers.Give(std::move(answered), agreed);
}

// --- Notifications ---

bool LocalNotifications::HasChannel(const std::string& id) const {
    return std::any_of(_channels.begin(), _channels.end(), [&](const auto& channel) { return channel.Id == id; });
}
void LocalNotifications::AddChannel(NotificationChannel channel) {
    std::erase_if(_channels, [&](const auto& known) { return known.Id == channel.Id; });
    _channels.push_back(std::move(channel));
}
void LocalNotifications::Schedule(Notification notification) {
    Cancel(notification.Id);
    _list.push_back(std::move(notification));
}
int LocalNotifications::ScheduleNew(Notification notification) {
    // Delivered notifications stay in the list and keep their ids: with 1 and 3 taken, this one
    // gets 2.
    notification.Id = 1;
    while (Status(notification.Id) != NotificationStatus::Unknown) ++notification.Id;
    _list.push_back(notification);
    return notification.Id;
}
// Nothing happens at the moment of delivery: the state is worked out from the clock at each call,
// and a notification due at this very tick already counts as Delivered.
NotificationStatus LocalNotifications::Status(int id) const {
    for (const Notification& each : _list)
        if (each.Id == id)
            return each.LocalTicks <= _clock.LocalTicks() ? NotificationStatus::Delivered
                                                          : NotificationStatus::Scheduled;
    return NotificationStatus::Unknown;
}
void LocalNotifications::Cancel(int id) {
    std::erase_if(_list, [&](const Notification& each) { return each.Id == id; });
}

// --- Analytics ---

void LocalAnalytics::Report(const std::string& event, const EventData& data) {
    Log("[Analytics] " + event + " " + data.Text());
    _sent.push_back({event, data});
}
void LocalAnalytics::ReportRevenue(double amount, const std::string& currency) {
    Report("revenue", {{"amount", static_cast<float>(amount)}, {"currency", currency}});
}
void LocalAnalytics::StartAttribution(const std::string& token) { Report("attribution", {{"start", token}}); }
void LocalAnalytics::Attribute(const std::string& token, double revenue, const std::string& currency) {
    EventData data{{"event", token}};
    // Without a currency the revenue is left out, and the event carries its token alone.
    if (!currency.empty()) data.Set("amount", static_cast<float>(revenue)), data.Set("currency", currency);
    Report("attribution", data);
}

// --- Game server ---

WebAnswer LocalGameServer::Answer(const WebRequest& request) {
    if (!_settings.GameServer) return {.Error = "the game's server doesn't answer"};
    // The whole address must match, so one with a query added gets 404 too.
    if (request.Url != std::string(Local) + "raft/time")
        return {.Outcome = WebAnswer::End::ProtocolError, .Status = 404, .Error = "404 for " + request.Url};
    return {.Outcome = WebAnswer::End::Answered, .Status = 200, .Body = ToText(Date::ToUnix(_clock.UtcTicks()))};
}

}  // namespace engine
