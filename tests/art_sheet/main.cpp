// art_sheet PICTURE SIZE [COLUMNS]: draws what the game draws for the names that it reads, one a line, with a text
// below each where a tab and a text follow, and tells for which nothing is drawn. "@Wolf/4" is the monster of that name
// as it walks in the field, seen from one of eight sides, "@Wolf/4/Die" is how it lies there (or Attack, Cast, Stand),
// "@Hero_Archer+BlackWar/4" somebody on a mount, "#Pine/3" a thing on a map, and "last.png" a picture in a file.
#include "art/field/FigureArt.h"
#include "art/field/GroundLook.h"
#include "art/sprites/Sprites.h"
#include "engine/Files.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteArt.h"
#include "engine/draw/TextLayout.h"

#include <iostream>
#include <sstream>

// The parts of "name/2/Die".
static std::vector<std::string> PartsOf(const std::string& name) {
    std::vector<std::string> parts;
    std::istringstream all(name.substr(1));
    for (std::string part; std::getline(all, part, '/');) parts.push_back(part);
    parts.resize(3);
    return parts;
}
static void DrawOfField(Painter& painter, const std::string& name, Vector2 feet, float size) {
    const std::vector<std::string> parts = PartsOf(name);
    const int number = parts[1].empty() ? 5 : std::atoi(parts[1].c_str());
    if (name.starts_with('#')) {
        const std::optional<PropKind> prop = PropNamed(parts[0]);
        return DrawProp(painter, prop.value_or(PropKind::Rock), number, feet, size / 260);
    }
    const size_t plus = parts[0].find('+');
    const std::string who = parts[0].substr(0, plus);
    FigureLook look = !who.starts_with("Hero_") && FigureLook::IsMonster(who) ? FigureLook::OfMonster(who)
                                                                              : FigureLook::OfPerson(who);
    if (plus != who.npos) {
        look.IsRiding = true;
        look.Mount = MountNamed(parts[0].substr(plus + 1));
        look.Worn = Wear::Nothing(); // in layers, as players are
        look.Worn[WornPlace::Top] = WornPiece::Named("armor_1");
    }
    struct Shown {
        std::string_view Name;
        FigurePose Pose;
        float Phase;
    };
    static constexpr Shown poses[]{{"Die", FigurePose::Die, 1},
                                   {"Attack", FigurePose::Attack, 0.55f},
                                   {"Cast", FigurePose::Cast, 0},
                                   {"Stand", FigurePose::Stand, 0}};
    const auto* pose = std::ranges::find(poses, std::string_view(parts[2]), &Shown::Name);
    if (pose == std::end(poses))
        DrawFigure(painter, look, feet, static_cast<Facing>(number & 7), FigurePose::Walk, 0.3f, size / 150);
    else
        DrawFigure(painter, look, feet, static_cast<Facing>(number & 7), pose->Pose, pose->Phase, size / 150);
}

int main(int count, char** arguments) {
    if (count < 3) {
        std::cerr << "art_sheet PICTURE SIZE [COLUMNS] <names\n";
        return 2;
    }
    const float size = std::strtof(arguments[2], nullptr), text = 14;
    const int columns = count > 3 ? std::atoi(arguments[3]) : 16;
    std::vector<std::pair<std::string, std::string>> all;
    for (std::string line; std::getline(std::cin, line);) {
        const size_t tab = line.find('\t');
        all.emplace_back(line.substr(0, tab), tab == line.npos ? line : line.substr(tab + 1));
    }
    const auto isOfField = [](const std::string& name) { return name.starts_with('@') || name.starts_with('#'); };
    float high = 0; // of the tallest, in parts of the width
    for (const auto& [name, label] : all) {
        if (name.ends_with(".png"))
            SpriteArt::Add(name, Files::Read(name).value_or(""));
        else if (!isOfField(name) && !IsSpriteDrawn(name))
            std::cerr << "Nothing is drawn for " << name << "\n";
        const Vector2 own = isOfField(name) ? Vector2{1, 1} : SpriteArt::Find(name)->Size();
        high = std::max(high, std::min(1.f, own.Y / own.X));
    }
    const Vector2 cell{std::max(size, 60.f) + 14, size * high + text + 14};
    const int rows = (static_cast<int>(all.size()) + columns - 1) / columns;
    Painter painter(static_cast<int>(cell.X) * columns, static_cast<int>(cell.Y) * rows);
    painter.Begin();
    painter.Clear(Hex(0x33261F));
    for (size_t i = 0; i < all.size(); ++i) {
        const auto& [name, label] = all[i];
        const Vector2 corner{static_cast<float>(i % static_cast<size_t>(columns)) * std::floor(cell.X) + 7,
                             static_cast<float>(i / static_cast<size_t>(columns)) * std::floor(cell.Y) + 4};
        if (isOfField(name)) {
            DrawOfField(painter, name, corner + Vector2{size * 0.5f, size * 0.88f}, size);
        } else {
            const auto picture = SpriteArt::Find(name);
            const Vector2 own = picture->Size();
            const float scale = size / std::max(own.X, own.Y);
            painter.DrawPicture(*picture, {corner.X, corner.Y, own.X * scale, own.Y * scale});
        }
        TextLayout below;
        below.SetText(label);
        below.SetStyle({.Size = text * 0.8f});
        painter.Save();
        painter.Clip({corner.X - 6, corner.Y, cell.X - 2, cell.Y});
        painter.DrawText(below, {corner.X - 5, corner.Y + size * high + 1}, Color::White);
        painter.Restore();
    }
    return painter.SavePicture(arguments[1]) ? 0 : 1;
}
