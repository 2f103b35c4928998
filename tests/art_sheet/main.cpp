// art_sheet PICTURE SIZE [COLUMNS]: draws what the game draws for the names that it reads, one a line, with a text
// below each where a tab and a text follow, and tells for which nothing is drawn. "@Wolf/4" is the
// monster of that name as it stands in the field, seen from one of eight sides.
#include "art/field/FigureArt.h"
#include "art/sprites/Sprites.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteArt.h"
#include "engine/draw/TextLayout.h"

#include <iostream>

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
    const Vector2 cell{std::max(size, 60.f) + 14, size + text + 14};
    const int rows = (static_cast<int>(all.size()) + columns - 1) / columns;
    Painter painter(static_cast<int>(cell.X) * columns, static_cast<int>(cell.Y) * rows);
    painter.Begin();
    painter.Clear(Hex(0x33261F));
    for (size_t i = 0; i < all.size(); ++i) {
        const auto& [name, label] = all[i];
        const Vector2 corner{static_cast<float>(i % static_cast<size_t>(columns)) * std::floor(cell.X) + 7,
                             static_cast<float>(i / static_cast<size_t>(columns)) * std::floor(cell.Y) + 4};
        if (name.starts_with('@')) {
            const size_t slash = name.find('/');
            const int side = slash == name.npos ? 5 : std::atoi(name.c_str() + slash + 1);
            DrawFigure(painter, FigureLook::OfMonster(name.substr(1, slash - 1)),
                       corner + Vector2{size * 0.5f, size * 0.8f}, static_cast<Facing>(side & 7), FigurePose::Walk,
                       0.3f, size / 110);
        } else {
            if (!IsSpriteDrawn(name)) std::cerr << "Nothing is drawn for " << name << "\n";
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
        painter.DrawText(below, {corner.X - 5, corner.Y + size + 1}, Color::White);
        painter.Restore();
    }
    return painter.SavePicture(arguments[1]) ? 0 : 1;
}
