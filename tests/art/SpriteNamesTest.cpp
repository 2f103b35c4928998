// Every picture that the content names shows what it stands for: it has a drawing, and things have one of their own.
#include "art/field/FigureArt.h"
#include "art/sprites/Sprites.h"
#include "engine/TextTools.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteArt.h"

#include <filesystem>
#include <fstream>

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
                               {"MapaeInfo", 1, 4}}) {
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
} // namespace
