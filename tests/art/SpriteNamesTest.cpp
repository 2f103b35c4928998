// Every picture that the content names shows what it stands for: it has a drawing, and things have one of their own.
#include "art/Pixels.h"
#include "art/field/FigureArt.h"
#include "art/sprites/Sprites.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteArt.h"
#include "protocol/enums/Items.h"

#include <filesystem>
#include <fstream>
#include <numeric>

#include <gtest/gtest.h>

namespace {
// A row of a table of the content, whose cells go by the titles in its first line.
struct TitledRow {
    std::shared_ptr<const std::vector<std::string>> Titles;
    std::vector<std::string> Cells;

    // Empty where the row ends before it.
    std::string operator[](std::string_view title) const {
        const auto column = std::ranges::find(*Titles, title);
        if (column == Titles->end()) throw std::invalid_argument(fmt::format("A table has no column {}", title));
        const auto place = static_cast<size_t>(column - Titles->begin());
        return place < Cells.size() ? Cells[place] : "";
    }
};
std::vector<TitledRow> RowsIn(const std::filesystem::path& file) {
    std::vector<TitledRow> rows;
    std::shared_ptr<const std::vector<std::string>> titles;
    std::ifstream in(file);
    for (std::string line; std::getline(in, line);) {
        const auto split = Split(line, "\t");
        std::vector<std::string> cells(split.begin(), split.end());
        if (!titles)
            titles = std::make_shared<const std::vector<std::string>>(std::move(cells));
        else if (cells[0].find(';') == std::string::npos) // a note
            rows.push_back({titles, std::move(cells)});
    }
    return rows;
}
std::vector<TitledRow> RowsOf(const char* table) {
    return RowsIn(fmt::format("content/tables/Harvolen_{}.txt", table));
}

TEST(SpriteNames, HaveADrawing) {
    std::map<std::string, std::string> names; // and where they stand
    const std::set<std::string> titles{"sprite", "icon", "image", "picture", "map picture", "background", "portrait"};
    for (const auto& file : std::filesystem::directory_iterator("content/tables"))
        for (const TitledRow& row : RowsIn(file))
            for (const std::string& title : *row.Titles)
                if (titles.contains(title) && !row[title].empty()) names.emplace(row[title], file.path().filename());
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
    for (const TitledRow& beast : RowsOf("SinSuInfo")) models.insert(beast["model1"]);
    for (const TitledRow& npc : RowsOf("NPCInfo"))
        if (npc["role"] == "0") models.insert(npc["model"]); // townspeople have one
    EXPECT_GT(models.size(), 25u);
    for (const std::string& model : models) EXPECT_TRUE(FigureLook::IsMonster(model)) << model;
}

// Whoever puts something on is seen in it, and in nothing else.
TEST(SpriteNames, OfWhatIsWornDressFigures) {
    using enum ItemEquipPos_New;
    const std::map<ItemEquipPos_New, WornPlace> places{{ITEM_POS_CAP, WornPlace::Cap},
                                                       {ITEM_POS_TOP, WornPlace::Top},
                                                       {ITEM_POS_BOTTOM, WornPlace::Bottom},
                                                       {ITEM_POS_SHOES, WornPlace::Shoes},
                                                       {ITEM_POS_WEAPON, WornPlace::Weapon},
                                                       {ITEM_POS_SUB_WEAPON, WornPlace::Shield},
                                                       {ITEM_POS_SHOULDER, WornPlace::Shoulders},
                                                       {ITEM_POS_GLOVE, WornPlace::Gloves}};
    std::map<std::string, std::string> byLook;
    Painter painter(130, 150);
    for (const TitledRow& item : RowsOf("ItemInfo")) {
        const bool isEquipment = item["class"] == "0";
        const auto place = places.find(ItemEquipPos_New{ParseNumberOr(item["place"], -1)});
        if (!isEquipment || place == places.end()) continue;
        FigureLook look = FigureLook::OfPlayer(0, false);
        look.Worn = Wear::Nothing();
        WornPiece& piece = look.Worn[place->second] = WornPiece::Named(item["model"]);
        EXPECT_NE(piece.Is, WornPiece::Shape::Usual) << item["name"] << " has no look: " << item["model"];
        painter.Clear(Color::Clear);
        DrawFigure(painter, look, {65, 130}, Facing::Down);
        const auto [same, isOwn] = byLook.emplace(PixelsOf(painter), item["name"]);
        EXPECT_TRUE(isOwn) << item["name"] << " looks like " << same->second;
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
        const char *Name, *Thing, *Sprite;
    };
    Painter painter(40, 40);
    for (const Table& table : {Table{"ItemInfo", "name", "sprite"},
                               {"SkillInfo", "skill", "icon"},
                               {"EightStoneInfo", "icon", "icon"}, // all grades share it
                               {"ZodiacStoneinfo", "name", "icon"},
                               {"Gem", "name", "icon"},
                               {"EmblemInfo", "name", "icon"},
                               {"MapaeInfo", "name", "icon"},
                               {"SinSuInfo", "name", "icon"},
                               {"TransformInfo", "name", "icon"}}) {
        std::map<std::string, std::string> bySprite, byLook;
        for (const TitledRow& row : RowsOf(table.Name)) {
            const std::string name = row[table.Thing], sprite = row[table.Sprite];
            const auto [found, isNew] = bySprite.emplace(sprite, name);
            EXPECT_EQ(found->second, name) << sprite;
            if (!isNew) continue;
            painter.Clear(Color::Clear);
            painter.DrawPicture(*SpriteArt::Find(sprite), {0, 0, 40, 40});
            const auto [same, isOwn] = byLook.emplace(PixelsOf(painter), sprite);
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
        List<std::string> own = Split(Name, " "), others = Split(other.Name, " ");
        const int64_t atStart = WordsInCommon(own, others);
        std::ranges::reverse(own);
        std::ranges::reverse(others);
        const int64_t atEnd = WordsInCommon(own, others);
        const bool saysTheSameAndMore = atStart + atEnd >= std::min(own.Count(), others.Count());
        return saysTheSameAndMore || atStart >= 2 || atEnd >= 2;
    }

private:
    static int64_t WordsInCommon(const List<std::string>& one, const List<std::string>& other) { // from the first on
        return std::ranges::mismatch(one, other).in1 - one.begin();
    }
};

// What stands in a line of a layout between those two; empty if it has no such thing.
std::string Between(const std::string& line, const std::string& before, char behind) {
    const size_t found = line.find(before), from = found + before.size();
    return found == line.npos ? "" : line.substr(from, line.find(behind, from) - from);
}
std::string SpriteIn(const std::string& line) {
    return Between(line, "sprite=", ' ');
}
// Each entry has a line for its picture, and below it one for its name.
std::vector<GreyLook> EntriesOfTheMenu() {
    const std::string menu = "  MenuCon ", insideMenu = "    ", picture = "image anchor=top ";
    std::vector<GreyLook> entries;
    std::ifstream in("content/layout/hud/BaseScreenUI.layout");
    std::string line, sprite;
    while (std::getline(in, line) && !line.starts_with(menu)) {
    }
    while (std::getline(in, line) && line.starts_with(insideMenu)) {
        const std::string name = Between(line, "text=\"", '"');
        if (line.find(picture) != line.npos)
            sprite = SpriteIn(line);
        else if (!name.empty() && !sprite.empty())
            entries.push_back({name, sprite});
    }
    return entries;
}
std::vector<GreyLook> HelpAndHomes() {
    std::vector<GreyLook> places;
    for (const TitledRow& help : RowsOf("Guide")) {
        const std::string picture = help["picture, without the page number"];
        for (int page = 1; picture.starts_with("Guide") && page <= std::stoi(help["pages"]); ++page)
            places.push_back({picture + std::to_string(page), picture + std::to_string(page)});
    }
    for (const auto& file : std::filesystem::directory_iterator("content/packs/charbgeffects")) { // behind each class
        std::ifstream in(file.path());
        for (std::string line; std::getline(in, line);)
            if (const std::string sprite = SpriteIn(line); !sprite.empty()) places.push_back({sprite, sprite});
    }
    return places;
}

// Pictures that stand beside each other.
struct Family {
    struct Column {
        const char *Table, *Sprite;
        const char* Name = nullptr; // none where the sprites are named as the things are
        const char* Kind = nullptr; // where the table tells it
    };
    const char* Of;
    std::vector<Column> Columns;
    float Apart; // so far their lines must be
    std::vector<GreyLook> Others = {};

    std::map<std::string, GreyLook> Looks() const { // by sprite
        std::map<std::string, GreyLook> all;
        for (const GreyLook& look : Others) all.emplace(look.Sprite, look);
        for (const Column& from : Columns)
            for (const TitledRow& row : RowsOf(from.Table)) {
                const std::string sprite = row[from.Sprite];
                const bool isNamed = sprite.find('_') != std::string::npos; // else the thing has none
                if (!isNamed) continue;
                const std::string name = from.Name ? row[from.Name] : sprite;
                all.emplace(sprite, GreyLook{name, sprite, from.Kind ? row[from.Kind] : std::string()});
            }
        return all;
    }
};
std::vector<Family> Families() {
    // How far lines must be apart: those of whole drawings, and of signs on the same kind of paper, stone or plate.
    // Those of the eight stones are three strokes, each whole or broken.
    constexpr float drawings = 0.12f, signs = 0.03f, strokes = 0.001f;
    return {
        {"beasts and people",
         {{"SinSuInfo", "icon", "name"}, {"NPCInfo", "picture", "name"}, {"SummonEventInfo", "portrait", "name"}},
         drawings},
        {"whom one turns into", {{"TransformInfo", "icon", "name"}}, drawings},
        {"where one can go",
         {{"WarpInfo", "icon", "name"}, {"StationInfo", "icon", "name"}, {"NPCInfo", "icon", "name"}},
         drawings},
        {"places, tales and help",
         {{"SpecialDungeonInfo", "picture"},
          {"PartyDungeonInfo", "background"},
          {"DailyDungeonInfo", "picture"},
          {"CastleInfo", "picture", "note"},
          {"RecordBook", "picture"},
          {"MunpaRaid", "picture"},
          {"BossRaidInfo", "picture"},
          {"LoadingImageInfo", "picture"},
          {"LevelPopUp", "picture"},
          {"CashStorePopUp", "picture"}},
         drawings,
         HelpAndHomes()},
        {"entries of the menu", {}, drawings, EntriesOfTheMenu()},
        {"relics", {{"RelicsList", "picture"}}, drawings},
        {"stones of the years", {{"ZodiacStoneinfo", "icon", "name", "animal"}}, signs},
        {"stones of signs", {{"EightStoneInfo", "icon"}}, strokes},
        {"gems", {{"Gem", "icon", "name", "colour"}}, drawings},
        {"emblems", {{"EmblemInfo", "icon", "name", "shape"}}, signs},
        {"tablets of horses", {{"MapaeInfo", "icon", "name"}}, signs},
        {"skills", {{"SkillInfo", "icon", "skill"}}, signs},
        {"states", {{"BuffInfo", "icon"}, {"SpecialSkillInfo", "icon"}}, signs},
        {"items", {{"ItemInfo", "sprite", "name"}}, signs},
        {"what the shop sells", {{"CashStoreInfo", "sprite", "name"}}, signs},
    };
}

TEST(SpriteNames, OfOneFamilyShowDifferentThings) {
    constexpr float InAnotherLight = 0.15f; // of black and white: then the same lines do no harm
    Painter painter(32, 32);
    size_t count = 0;
    for (const Family& family : Families()) {
        std::map<std::string, GreyLook> all = family.Looks();
        EXPECT_GT(all.size(), 6u) << family.Of;
        count += all.size();
        for (auto& [sprite, look] : all) look.Draw(painter);
        for (auto one = all.begin(); one != all.end(); ++one)
            for (auto other = all.begin(); other != one; ++other) {
                const GreyLook &a = one->second, &b = other->second;
                if (a.IsSameKind(b)) continue;
                const float apart = a.LinesApart(b);
                EXPECT_TRUE(apart >= family.Apart || a.LightApart(b) > InAnotherLight) << fmt::format(
                    "{}: {} ({}) looks like {} ({}): {:.3f}", family.Of, a.Name, a.Sprite, b.Name, b.Sprite, apart);
            }
    }
    EXPECT_GT(count, 600u);
}
} // namespace
