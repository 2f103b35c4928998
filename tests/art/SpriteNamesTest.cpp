// Every picture that the content names shows what it stands for: it has a drawing, and things have one of their own.
#include "art/field/FigureArt.h"
#include "art/sprites/Sprites.h"
#include "engine/TextTools.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteArt.h"

#include <filesystem>
#include <fstream>
#include <numeric>

#include <gtest/gtest.h>

namespace {
// The rows of a table, its titles first.
std::vector<std::vector<std::string>> RowsOf(const std::filesystem::path& file) {
    std::vector<std::vector<std::string>> rows;
    std::ifstream in(file);
    for (std::string line; std::getline(in, line);) {
        const auto cells = Split(line, "\t");
        if (rows.empty() || cells[0].find(';') == cells[0].npos) rows.emplace_back(cells.begin(), cells.end());
    }
    return rows;
}

TEST(SpriteNames, HaveADrawing) {
    std::map<std::string, std::string> names; // and where they stand
    const std::set<std::string> titles{"sprite", "icon", "image", "picture", "map picture", "background", "portrait"};
    for (const auto& file : std::filesystem::directory_iterator("content/tables")) {
        const auto rows = RowsOf(file);
        for (size_t column = 0; column < rows.at(0).size(); ++column)
            if (titles.contains(rows[0][column]))
                for (size_t row = 1; row < rows.size(); ++row)
                    if (column < rows[row].size()) names.emplace(rows[row][column], file.path().filename());
    }
    for (const char* folder : {"content/layout", "content/packs"})
        for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
            if (!file.is_regular_file()) continue;
            std::ifstream in(file.path());
            for (std::string word; in >> word;)
                for (const std::string_view key : {"sprite=", "Art="})
                    if (word.starts_with(key))
                        for (const std::string& name : Split(std::string_view(word).substr(key.size()), "|"))
                            names.emplace(name, file.path().filename());
        }
    EXPECT_GT(names.size(), 700u);
    for (const auto& [name, place] : names)
        EXPECT_TRUE(name.empty() || IsSpriteDrawn(name)) << "Nothing is drawn for " << name << " in " << place;
    for (const char* unheard : {"Item_Unheard", "Face_Man_Unheard", "Monster_Unheard"})
        EXPECT_FALSE(IsSpriteDrawn(unheard)) << unheard;

    // As the game puts them together or asks for them by itself.
    for (const char* name :
         {"0", "2-3", "SiegeBuff_yellowdragonIcon", "SiegeBuff_HyunMoo", "GalaxyStore_Event_Image", "ITEM03408",
          "ITEM05003", "GyeongMaek_Complete_Pink", "RecordBook/Cover_Well", "BG_Record_Pass_2", "Guide_Move_2",
          "Loading_Castle", "BG_GUNNER", "Emblem_Turtle", "SoulFireRed_None", "Icon_Kaotic_Bead_07", "9_Gwi_male"})
        names.emplace(name, "the code");
    Painter painter(32, 32);
    for (const auto& [name, place] : names) {
        EXPECT_TRUE(IsSpriteDrawn(name)) << name;
        painter.DrawPicture(*SpriteArt::Find(name), {0, 0, 32, 32}); // none fails
    }
    painter.Pixels();
}

// A name that tells no kind of monster would stand in the field as a mere shade.
TEST(SpriteNames, TellWhatMonstersAre) {
    std::set<std::string> models;
    for (const auto& row : RowsOf("content/tables/Harvolen_SinSuInfo.txt")) models.insert(row.at(5));
    for (const auto& row : RowsOf("content/tables/Harvolen_NPCInfo.txt"))
        if (row.at(4) == "0") models.insert(row.at(3)); // without a role
    models.erase("model1");
    EXPECT_GT(models.size(), 25u);
    for (const std::string& model : models) EXPECT_TRUE(FigureLook::IsMonster(model)) << model;
}

// Whoever puts something on is seen in it, and in nothing else.
TEST(SpriteNames, OfWhatIsWornDressFigures) {
    const std::map<std::string, WornPlace> places{
        {"0", WornPlace::Cap},    {"1", WornPlace::Top},    {"2", WornPlace::Bottom},     {"3", WornPlace::Shoes},
        {"4", WornPlace::Weapon}, {"5", WornPlace::Shield}, {"12", WornPlace::Shoulders}, {"13", WornPlace::Gloves}};
    constexpr int equipment = 0;
    std::map<std::string, std::string> byLook;
    Painter painter(130, 150);
    for (const auto& row : RowsOf("content/tables/Harvolen_ItemInfo.txt")) {
        const auto place = places.find(row.at(4));
        if (row.at(3) != std::to_string(equipment) || place == places.end()) continue;
        FigureLook look = FigureLook::OfPlayer(0, false);
        look.Worn = Wear::Nothing();
        WornPiece& piece = look.Worn[place->second] = WornPiece::Named(row.at(9));
        EXPECT_NE(piece.Is, WornPiece::Shape::Usual) << row[1] << " has no look: " << row[9];
        painter.Clear(Color::Clear);
        DrawFigure(painter, look, {65, 130}, Facing::Down);
        std::string pixels(reinterpret_cast<const char*>(painter.Pixels()), 150u * painter.BytesPerRow());
        const auto [same, isOwn] = byLook.emplace(std::move(pixels), row[1]);
        EXPECT_TRUE(isOwn) << row[1] << " looks like " << same->second;
    }
    EXPECT_GT(byLook.size(), 50u);
    EXPECT_EQ(WornPiece::Named("unheard_of"), WornPiece());
}

// Marks lie over what they mark, which shows through.
TEST(SpriteNames, OfMarksLeaveTheirMiddleOpen) {
    Painter painter(60, 60);
    for (const char* name :
         {"Slot_Selected", "Selected", "Selected_Circle", "Slot_Glow", "Box_Line", "SlotUI_Box_Line"}) {
        painter.Clear(Color::Clear);
        painter.DrawPicture(*SpriteArt::Find(name), {0, 0, 60, 60});
        EXPECT_LT(painter.PixelAt(30, 30).A, 0.1f) << name;
    }
}

TEST(SpriteNames, AreNotSharedByThingsOfDifferentNames) {
    struct Table {
        const char* File;
        size_t Name, Sprite;
    };
    Painter painter(40, 40);
    for (const Table& table : {Table{"ItemInfo", 1, 8},
                               {"SkillInfo", 1, 19},
                               {"EightStoneInfo", 2, 2},
                               {"ZodiacStoneinfo", 2, 3},
                               {"Gem", 2, 3},
                               {"EmblemInfo", 2, 3},
                               {"MapaeInfo", 1, 4},
                               {"SinSuInfo", 1, 2},
                               {"TransformInfo", 1, 2}}) {
        std::map<std::string, std::string> bySprite, byLook;
        const auto rows = RowsOf(fmt::format("content/tables/Harvolen_{}.txt", table.File));
        for (size_t i = 1; i < rows.size(); ++i) {
            const std::string &name = rows[i].at(table.Name), &sprite = rows[i].at(table.Sprite);
            const auto [found, isNew] = bySprite.emplace(sprite, name);
            EXPECT_EQ(found->second, name) << sprite;
            if (!isNew) continue;
            painter.Clear(Color::Clear);
            painter.DrawPicture(*SpriteArt::Find(sprite), {0, 0, 40, 40});
            std::string look(reinterpret_cast<const char*>(painter.Pixels()), 40u * painter.BytesPerRow());
            const auto [same, isOwn] = byLook.emplace(std::move(look), sprite);
            EXPECT_TRUE(isOwn) << sprite << " looks like " << same->second;
        }
    }
}

// --- A reader of the name alone finds a picture among its neighbours

// What is left of a picture when its colours are taken away.
struct GreyLook {
    std::string Name, Sprite, Kind;
    std::vector<float> Light, Lines; // the lines are where the light changes; their squares add up to 1

    void Draw(Painter& painter) {
        const int size = painter.Width();
        painter.Clear(Hex(0x33261F)); // as in a window
        painter.DrawPicture(*SpriteArt::Find(Sprite), {0, 0, float(size), float(size)});
        for (int y = 0; y < size; ++y)
            for (int x = 0; x < size; ++x) {
                const Color c = painter.PixelAt(x, y);
                Light.push_back(0.3f * c.R + 0.59f * c.G + 0.11f * c.B);
            }
        float sum = 0, squares = 0;
        for (int y = 0; y < size; ++y)
            for (int x = 0; x < size; ++x) {
                const auto at = [&](int i, int j) {
                    return Light[static_cast<size_t>(std::clamp(j, 0, size - 1) * size + std::clamp(i, 0, size - 1))];
                };
                const float change = std::abs(at(x + 1, y) - at(x - 1, y)) + std::abs(at(x, y + 1) - at(x, y - 1));
                sum += Lines.emplace_back(std::min(change, 0.2f)); // a line is a line, however dark
            }
        for (float& line : Lines) {
            line -= sum / float(Lines.size());
            squares += line * line;
        }
        for (float& line : Lines) line /= std::sqrt(squares) + 1e-6f;
    }
    // 0 for the same lines, 1 for those that have nothing to do with each other.
    float LinesApart(const GreyLook& other) const {
        return 1 - std::inner_product(Lines.begin(), Lines.end(), other.Lines.begin(), 0.f);
    }
    // Of black and white.
    float LightApart(const GreyLook& other) const {
        float sum = 0;
        for (size_t i = 0; i < Light.size(); ++i) sum += std::abs(Light[i] - other.Light[i]);
        return sum / float(Light.size());
    }
    // Grades and sizes of one thing share its drawing. A table tells of what kind each is, or its name does: it says
    // the same and more, as that of a large potion does, or they have two words in common at one end.
    bool IsSameKind(const GreyLook& other) const {
        if (!Kind.empty()) return Kind == other.Kind;
        const auto own = Split(Name, " "), others = Split(other.Name, " ");
        const auto alike = [](auto from, auto end, auto other, auto otherEnd) {
            return std::mismatch(from, end, other, otherEnd).first - from;
        };
        const auto shorter = std::min(own.Count(), others.Count());
        const auto first = alike(own.begin(), own.end(), others.begin(), others.end()),
                   last = alike(std::reverse_iterator(own.end()), std::reverse_iterator(own.begin()),
                                std::reverse_iterator(others.end()), std::reverse_iterator(others.begin()));
        return first + last >= shorter || first > 1 || last > 1;
    }
};

// The first sprite in a line of a layout.
std::string SpriteIn(const std::string& line) {
    const size_t at = line.find("sprite=");
    return at == line.npos ? "" : line.substr(at + 7, line.find(' ', at) - at - 7);
}
std::vector<GreyLook> EntriesOfTheMenu() {
    std::vector<GreyLook> entries;
    std::ifstream in("content/layout/hud/BaseScreenUI.layout");
    std::string line, sprite;
    while (std::getline(in, line) && !line.starts_with("  MenuCon ")) {
    }
    while (std::getline(in, line) && line.starts_with("    ")) {
        const size_t text = line.find("text=\"");
        if (line.find("image anchor=top ") != line.npos)
            sprite = SpriteIn(line);
        else if (text != line.npos && !sprite.empty())
            entries.push_back({line.substr(text + 6, line.find('"', text + 6) - text - 6), sprite});
    }
    return entries;
}
std::vector<GreyLook> HelpAndHomes() {
    std::vector<GreyLook> places;
    for (const auto& row : RowsOf("content/tables/Harvolen_Guide.txt"))
        for (int page = 1; row.at(3).starts_with("Guide") && page <= std::stoi(row.at(2)); ++page)
            places.push_back({row[3] + std::to_string(page), row[3] + std::to_string(page)});
    for (const auto& file : std::filesystem::directory_iterator("content/packs/charbgeffects")) { // behind each class
        std::ifstream in(file.path());
        for (std::string line; std::getline(in, line);)
            if (const std::string sprite = SpriteIn(line); !sprite.empty()) places.push_back({sprite, sprite});
    }
    return places;
}

TEST(SpriteNames, OfOneFamilyShowDifferentThings) {
    struct Column {
        const char* Table;
        size_t Name, Sprite, Kind = 0; // a column of its own for the kind, or none
    };
    struct Family {
        const char* Of;
        std::vector<Column> Columns;
        float Apart;
        std::vector<GreyLook> Others = {};
    };
    // How far lines must be apart: those of whole drawings, and of signs on the same kind of paper, stone or plate.
    // Those of the eight stones are three strokes, each whole or broken.
    constexpr float drawings = 0.12f, signs = 0.03f, strokes = 0.001f;
    const std::vector<Family> families{
        {"beasts and people", {{"SinSuInfo", 1, 2}, {"NPCInfo", 1, 6}, {"SummonEventInfo", 3, 4}}, drawings},
        {"whom one turns into", {{"TransformInfo", 1, 2}}, drawings},
        {"where one can go", {{"WarpInfo", 3, 4}, {"StationInfo", 2, 17}, {"NPCInfo", 1, 5}}, drawings},
        {"places, tales and help",
         {{"SpecialDungeonInfo", 6, 6},
          {"PartyDungeonInfo", 3, 3},
          {"DailyDungeonInfo", 4, 4},
          {"CastleInfo", 1, 3},
          {"RecordBook", 3, 3},
          {"MunpaRaid", 4, 4},
          {"BossRaidInfo", 6, 6},
          {"LoadingImageInfo", 1, 1},
          {"LevelPopUp", 5, 5},
          {"CashStorePopUp", 2, 2}},
         drawings,
         HelpAndHomes()},
        {"entries of the menu", {}, drawings, EntriesOfTheMenu()},
        {"relics", {{"RelicsList", 3, 3}}, drawings},
        {"stones of the years", {{"ZodiacStoneinfo", 2, 3, 1}}, signs},
        {"stones of signs", {{"EightStoneInfo", 2, 2}}, strokes},
        {"gems", {{"Gem", 2, 3, 1}}, drawings},
        {"emblems", {{"EmblemInfo", 2, 3, 1}}, signs},
        {"tablets of horses", {{"MapaeInfo", 1, 4}}, signs},
        {"skills", {{"SkillInfo", 1, 19}}, signs},
        {"states", {{"BuffInfo", 10, 10}, {"SpecialSkillInfo", 7, 7}}, signs},
        {"items", {{"ItemInfo", 1, 8}}, signs},
        {"what the shop sells", {{"CashStoreInfo", 7, 2}}, signs},
    };
    Painter painter(32, 32);
    size_t count = 0;
    for (const Family& family : families) {
        std::map<std::string, GreyLook> all; // by sprite
        for (const GreyLook& look : family.Others) all.emplace(look.Sprite, look);
        for (const Column& from : family.Columns)
            for (const auto& row : RowsOf(fmt::format("content/tables/Harvolen_{}.txt", from.Table)))
                if (from.Sprite < row.size() && row[from.Sprite].find('_') != std::string::npos)
                    all.emplace(row[from.Sprite],
                                GreyLook{row[from.Name], row[from.Sprite], from.Kind ? row[from.Kind] : ""});
        EXPECT_GT(all.size(), 6u) << family.Of;
        count += all.size();
        for (auto& [sprite, look] : all) look.Draw(painter);
        for (auto one = all.begin(); one != all.end(); ++one)
            for (auto other = all.begin(); other != one; ++other) {
                const GreyLook &a = one->second, &b = other->second;
                if (a.IsSameKind(b)) continue;
                const float apart = a.LinesApart(b);
                EXPECT_TRUE(apart >= family.Apart || a.LightApart(b) > 0.15f) << fmt::format(
                    "{}: {} ({}) looks like {} ({}): {:.3f}", family.Of, a.Name, a.Sprite, b.Name, b.Sprite, apart);
            }
    }
    EXPECT_GT(count, 600u);
}
} // namespace
