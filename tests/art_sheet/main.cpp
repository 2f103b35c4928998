// art_sheet PICTURE SIZE [COLUMNS]: reads names, one a line, and draws the game's picture for each. A tab and a text
// after a name put that text below the picture. Names without a drawing are listed. "@Wolf/4" is the monster of that
// name as it walks in the field, seen from one of eight sides, "@Wolf/4/Die" is how it lies there (or another of
// AllPoses in art/field/FigureArt.h), "@Hero_Archer+BlackWar/4" somebody on a mount, "#Pine/3" a thing on a map, and
// "last.png" a picture in a file.
#include "art/field/FigureArt.h"
#include "art/field/GroundLook.h"
#include "art/sprites/Sprites.h"
#include "engine/Files.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteArt.h"
#include "engine/draw/TextLayout.h"

#include <iostream>
#include <sstream>

namespace {
constexpr float TextSize = 14, Gap = 14; // of a label, and between two pictures
constexpr float Margin = Gap / 2;        // around a picture

struct Entry {
    std::string Name, Label;

    static Entry Read(const std::string& line) {
        const size_t tab = line.find('\t');
        return {line.substr(0, tab), tab == line.npos ? line : line.substr(tab + 1)};
    }
    bool IsThing() const { return Name.starts_with('#'); }
    bool IsOfField() const { return Name.starts_with('@') || IsThing(); }
    // The height as a part of the width, at most 1.
    float Height() const {
        if (IsOfField()) return 1;
        const Vector2 own = SpriteArt::Find(Name)->Size();
        return std::min(1.f, own.Y / own.X);
    }
};

// "name/2/Die" behind the first sign; what isn't there stays empty.
struct Subject {
    std::string Name, Number, Pose;

    explicit Subject(const std::string& written) {
        std::istringstream parts(written.substr(1));
        for (std::string* part : {&Name, &Number, &Pose}) std::getline(parts, *part, '/');
    }
    int NumberOr(int usual) const { return Number.empty() ? usual : std::atoi(Number.c_str()); }
};

// Somebody, or "somebody+mount".
FigureLook LookOf(const std::string& name) {
    const size_t plus = name.find('+');
    const std::string who = name.substr(0, plus);
    const bool isMonster = !who.starts_with("Hero_") && FigureLook::IsMonster(who);
    FigureLook look = isMonster ? FigureLook::OfMonster(who) : FigureLook::OfPerson(who);
    if (plus == name.npos) return look;
    look.IsRiding = true;
    look.Mount = MountNamed(name.substr(plus + 1));
    look.Worn = Wear::Nothing(); // in layers, as players are
    look.Worn[WornPlace::Top] = WornPiece::Named("armor_1");
    return look;
}

struct Moment {
    FigurePose Pose;
    float Phase;
};
Moment MomentNamed(const std::string& pose) {
    const auto* row = std::ranges::find_if(AllPoses, [&](const PoseRow& each) { return pose == each.Name; });
    if (row == std::end(AllPoses)) return {FigurePose::Walk, 0.3f};
    switch (row->Pose) { // the moment that shows most of it
    case FigurePose::Walk: return {row->Pose, 0.3f};
    case FigurePose::Attack: return {row->Pose, 0.55f};
    case FigurePose::Die: return {row->Pose, 1};
    default: return {row->Pose, 0};
    }
}

void DrawOfField(Painter& painter, const Entry& entry, Vector2 feet, float size) {
    constexpr int Usual = 5;                             // side of somebody, and kind of a thing
    constexpr float SizeOfThing = 260, SizeOfBody = 150; // as they are drawn in the field, in pixels
    const Subject subject(entry.Name);
    const int number = subject.NumberOr(Usual);
    if (entry.IsThing())
        return DrawProp(painter, PropNamed(subject.Name).value_or(PropKind::Rock), number, feet, size / SizeOfThing);
    const Moment moment = MomentNamed(subject.Pose);
    DrawFigure(painter, LookOf(subject.Name), feet, static_cast<Facing>(number & 7), moment.Pose, moment.Phase,
               size / SizeOfBody);
}
void DrawPicture(Painter& painter, const Entry& entry, Vector2 corner, float size) {
    const auto picture = SpriteArt::Find(entry.Name);
    const Vector2 own = picture->Size(), shown = own * (size / std::max(own.X, own.Y));
    painter.DrawPicture(*picture, {corner.X, corner.Y, shown.X, shown.Y});
}
void DrawLabel(Painter& painter, const Entry& entry, const Rect& cell, float top) {
    TextLayout label;
    label.SetText(entry.Label);
    label.SetStyle({.Size = TextSize * 0.8f});
    painter.Save();
    constexpr float BetweenLabels = 2;
    const float left = cell.X - Margin; // a label is often longer than its picture
    painter.Clip({left, cell.Y, cell.Width - BetweenLabels, cell.Height});
    painter.DrawText(label, {left, top}, Color::White);
    painter.Restore();
}

std::vector<Entry> ReadEntries() {
    std::vector<Entry> entries;
    for (std::string line; std::getline(std::cin, line);) {
        const Entry& entry = entries.emplace_back(Entry::Read(line));
        if (entry.Name.ends_with(".png"))
            SpriteArt::Add(entry.Name, Files::Read(entry.Name).value_or(""));
        else if (!entry.IsOfField() && !IsSpriteDrawn(entry.Name))
            std::cerr << "Nothing is drawn for " << entry.Name << "\n";
    }
    return entries;
}
} // namespace

int main(int count, char** arguments) {
    if (count < 3) {
        std::cerr << "art_sheet PICTURE SIZE [COLUMNS] <names\n";
        return 2;
    }
    const float size = std::strtof(arguments[2], nullptr);
    const int columns = count > 3 ? std::atoi(arguments[3]) : 16;
    const std::vector<Entry> entries = ReadEntries();
    float tallest = 0;
    for (const Entry& entry : entries) tallest = std::max(tallest, size * entry.Height());

    const int width = static_cast<int>(std::max(size, 60.f) + Gap), height = static_cast<int>(tallest + TextSize + Gap);
    const int all = static_cast<int>(entries.size()), rows = (all + columns - 1) / columns;
    Painter painter(width * columns, height * rows);
    painter.Begin();
    painter.Clear(Hex(0x33261F));
    for (int i = 0; i < all; ++i) {
        const Entry& entry = entries[static_cast<size_t>(i)];
        const Rect cell{static_cast<float>(i % columns * width) + Margin,
                        static_cast<float>(i / columns * height) + Margin, static_cast<float>(width),
                        static_cast<float>(height)};
        const Vector2 corner{cell.X, cell.Y};
        if (entry.IsOfField())
            DrawOfField(painter, entry, corner + Vector2{size * 0.5f, size * 0.88f}, size);
        else
            DrawPicture(painter, entry, corner, size);
        DrawLabel(painter, entry, cell, cell.Y + tallest + 1);
    }
    return painter.SavePicture(arguments[1]) ? 0 : 1;
}
