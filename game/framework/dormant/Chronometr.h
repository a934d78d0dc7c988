#pragma once
#include "engine/core/OrderedMap.h"

#include <string>
#include <vector>

namespace engine {
class Clock;
}

namespace framework {

// Measures named stretches of code and writes their table to the log.
class Chronometr {
public:
    explicit Chronometr(const engine::Clock& clock) : _clock(clock) {}

    void Start(const std::string& uid);
    void Stop(const std::string& uid);  // throws for one that was never started
    void Print(const std::string& uid);
    void Report();
    void Csv();
    void Clear();

private:
    struct Row {
        double Least, Most, Sum;
        int Count;
    };
    Row Sums(const std::string& uid) const;
    void Pretty(const std::string& uid);
    void Flush();

    const engine::Clock& _clock;
    engine::OrderedMap<std::string, std::vector<double>> _accumulator;
    engine::OrderedMap<std::string, double> _inProgress;
    std::string _builder;
};

}  // namespace framework
