#include "game/framework/dormant/Chronometr.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/time/Clock.h"

#include <algorithm>

namespace framework {

void Chronometr::Start(const std::string& uid) { _inProgress[uid] = _clock.Real(); }
void Chronometr::Stop(const std::string& uid) {
    const double duration = _clock.Real() - _inProgress.at(uid);
    _accumulator[uid].push_back(duration);
}

Chronometr::Row Chronometr::Sums(const std::string& uid) const {
    Row row{100000, -10000, 0, 0};
    for (double duration : _accumulator.at(uid))
        row = {std::min(row.Least, duration), std::max(row.Most, duration), row.Sum + duration, row.Count + 1};
    return row;
}

void Chronometr::Pretty(const std::string& uid) {
    const Row row = Sums(uid);
    _builder += engine::Format("{0}\tmin: {1:F4}\tmax: {2:F4}\tavg: {3:F4}\ttotal: {4:F4}\tevents: {5}\n", uid,
                               row.Least, row.Most, row.Sum / row.Count, row.Sum, row.Count);
}

void Chronometr::Print(const std::string& uid) {
    Pretty(uid);
    Flush();
}

void Chronometr::Report() {
    for (auto& [uid, durations] : _accumulator) Pretty(uid);
    Flush();
}

void Chronometr::Csv() {
    _builder += "uid;min;max;avg;total;events\n";
    for (auto& [uid, durations] : _accumulator) {
        const Row row = Sums(uid);
        _builder += engine::Format("{0};{1:F4};{2:F4};{3:F4};{4:F4};{5:F4}\n", uid, row.Least, row.Most,
                                   row.Sum / row.Count, row.Sum, double(row.Count));
    }
    Flush();
}

void Chronometr::Flush() {
    engine::Log(_builder);
    _builder.clear();
}

void Chronometr::Clear() {
    _accumulator.clear();
    _inProgress.clear();
    _builder.clear();
}

}  // namespace framework
