#pragma once
#include "game/ui/windows/Panels.h"

#include <deque>
#include <string>
#include <vector>

namespace menus {

class UIConsoleElementComponent;

// A column of short lines. Of several at once each waits for the one before; the same thing twice is one line.
class UIConsoleView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _points, _elements, _startPoint)
    void Show(const std::string& icon, const std::string& message, int count, const std::string& background);

private:
    struct Line {
        std::string Icon, Background, Message;
        int Count = 0;
    };
    struct Point {
        engine::Ref<engine::Transform> Place;
        engine::Ref<UIConsoleElementComponent> Element;  // the line that is shown there
    };

    void Awake() override;
    void Update() override;
    void Put(Point& point, UIConsoleElementComponent& element, const Line& line);
    void CloseRanks();

    std::vector<engine::Ref<engine::Transform>> _points;
    std::vector<engine::Ref<UIConsoleElementComponent>> _elements;
    engine::Ref<engine::Transform> _startPoint;
    std::vector<Point> _column;  // from the top
    std::deque<Line> _pending;
    float _wait = 0;  // seconds until the next line may enter
};

}  // namespace menus
