#pragma once
#include "engine/gui/Graphic.h"

namespace engine {

class Writing;

// Words in the element's rectangle, in any script. Tags: <color=#c86432>, <color=red>, <b>, <link=id>, each up to its
// closing </color>, or to the text's end. Characters are counted as players do: by Unicode code point, without tags.
// Outline and Shadow (engine/gui/Decoration.h) stand behind it.
class Text final : public Graphic {
public:
    Text();
    ~Text() override;

    const std::string& GetText() const { return _text; }
    void SetText(std::string_view text);
    float FontSize() const { return _fontSize; }
    void SetFontSize(float units) { Set(_fontSize, units, &Text::Renewed); }
    void SetLeastSize(float units) { Set(_leastSize, units, &Text::Renewed); }  // shrinks so far to fit; 0: never
    MEMBER_ENUM(Align, TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight)
    Align Alignment() const { return _alignment; }
    void SetAlignment(Align alignment) { Set(_alignment, alignment, &Text::Renewed); }
    int ShownCharacters() const { return _shown; }  // the rest keeps its room; -1: all
    void SetShownCharacters(int count) { Set(_shown, count, &Text::Repaint); }

    // Valid right after the text is set.
    float PreferredWidth() const;   // without breaking lines
    float PreferredHeight() const;  // at the rectangle's width
    Vector2 DrawnSize() const;
    float LineHeight() const;
    int CharacterCount() const;
    Vector2 CharacterPosition(int index) const;  // its upper left corner, in the element's space
    std::string LinkAt(Vector2 pixel) const;     // a link's id; empty beside them

    Vector2 ContentSize(float width) const override;
    void Describe(Fields& fields);

private:
    void Draw(Painter& painter) override;
    void OnResized() override { Renewed(); }
    void Renewed() { _laid = false, Repaint(), Rearrange(); }
    Writing& Read() const;   // its letters
    Writing& Laid() const;   // its lines
    Vector2 Origin() const;  // of the lines: their upper left corner
    float FittingSize() const;

    std::string _text;
    float _fontSize = 28, _leastSize = 0, _lineSpacing = 1;  // _lineSpacing: times the font's own
    Align _alignment = Align::Center;
    bool _wraps = true, _bold = false;
    bool _capitals = false;  // so it is drawn, however it is written; without tags
    int _shown = -1;

    std::unique_ptr<Writing> _writing;
    mutable bool _read = false, _laid = false;
    mutable float _laidSize = 0;
    float _drawnPixels = 0;
};

}  // namespace engine
