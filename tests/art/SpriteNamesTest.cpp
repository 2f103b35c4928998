// Every picture that the content names shows what it stands for: it has a drawing, and things have one of their own.
#include "art/AwakeningLooks.h"
#include "art/Pixels.h"
#include "art/TitledRows.h"
#include "art/field/FigureArt.h"
#include "art/sprites/Sprites.h"
#include "engine/Numbers.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteArt.h"
#include "protocol/LifeWorks.h"
#include "protocol/enums/Items.h"

#include <gtest/gtest.h>

using NamesAndPlaces = std::map<std::string, std::string>; // of pictures, and where they are named

// Takes the cells under any of these titles, compared letter for letter, from the rows of each
// table that RowsIn returns. Empty cells name no picture and are skipped. A name found twice keeps
// the file that came first, because emplace does not overwrite, so a failure later names one place
// and not every place.
static void AddFromTables(NamesAndPlaces& names) {
    const std::set<std::string> titles{"sprite", "icon", "image", "picture", "map picture", "background", "portrait"};
    for (const auto& file : std::filesystem::directory_iterator("content/tables"))
        for (const TitledRow& row : RowsIn(file))
            for (const std::string& title : *row.Titles)
                if (titles.contains(title) && !row[title].empty()) names.emplace(row[title], file.path().filename());
}
// Layouts and packs name them behind a key; some name several.
static void AddFromFile(NamesAndPlaces& names, const std::filesystem::path& path) {
    // Words are cut at white space, so a key counts only at the very start of a word: "sprite=A"
    // is read, "xsprite=A" is not.
    std::ifstream in(path);
    for (std::string word; in >> word;)
        for (const std::string_view key : {"sprite=", "Art="}) {
            if (!word.starts_with(key)) continue;
            // What follows the key may be several names with bars between them: "Art=One|Two"
            // becomes "One|Two" and adds One and Two.
            for (const std::string& name : Split(std::string_view(word).substr(key.size()), "|"))
                if (name != "{text}") names.emplace(name, path.filename()); // that of a list, which the code knows
        }
}

// The tables come first, so a picture that a layout names too is reported with its table. The
// paths are relative: the test has to run in the folder that holds content, or the iterators
// throw.
static NamesAndPlaces NamesOfTheContent() {
    NamesAndPlaces names;
    AddFromTables(names);
    for (const char* folder : {"content/layout", "content/packs"})
        for (const auto& file : std::filesystem::recursive_directory_iterator(folder))
            if (file.is_regular_file()) AddFromFile(names, file.path());
    return names;
}

TEST(SpriteNames, HaveADrawing) {
    NamesAndPlaces names = NamesOfTheContent();
    // Guards the loop below, which would pass with nothing to look at if a title or key changed
    // and the names were no longer found.
    EXPECT_GT(names.size(), 700u);
    // Names that the code puts together, or uses itself.
    for (const char* name :
         {"0", "2-3", "SiegeBuff_yellowdragonIcon", "SiegeBuff_HyunMoo", "GalaxyStore_Event_Image", "ITEM03408",
          "ITEM05003", "RecordBook/Cover_Well", "BG_Record_Pass_2", "Guide_Move_2", "Loading_Castle", "BG_GUNNER",
          "Emblem_Turtle", "SoulFireRed_None", "Icon_Kaotic_Bead_07", "9_Gwi_male", "Ground00", "BG_10", "Img_Bead_R"})
        names.emplace(name, "the code");
    for (const AwakeningLook& look : awakeningLooks)
        for (const char* name : {look.Flower, look.Frame, look.Weapon}) names.emplace(name, "AwakeningLooks.h");
    // Each work has two pictures, one for each state: a Tile of "X" gives Icon_X_On and
    // Icon_X_Off.
    for (const LifeWork& work : LifeWorks)
        for (const char* state : {"On", "Off"})
            names.emplace(fmt::format("Icon_{}_{}", work.Tile, state), "LifeWorks.h");
    Painter painter(32, 32);
    for (const auto& [name, place] : names) {
        EXPECT_TRUE(IsSpriteDrawn(name)) << "Nothing is drawn for " << name << " in " << place;
        painter.DrawPicture(*SpriteArt::Find(name), {0, 0, 32, 32}); // none fails
    }
    painter.Pixels(); // the pictures are drawn now
}

// Two pictures that tell something apart must not look alike.
TEST(SpriteNames, OfSignsTellThemApart) {
    Painter painter(40, 40);
    for (const std::vector<const char*>& signs :
         {std::vector{"Munpa_Oppositionflag", "Munpa_Allianceflag", "Munpa_Friendlyflag"},
          std::vector{"Icon_PK_on", "Icon_PK_off"}, std::vector{"Icon_Mark1", "Icon_Mark2"}}) {
        // The set is new for each group, so a sign is compared with those of its own group and not
        // with the others.
        std::set<std::string> looks;
        for (const char* sign : signs) {
            // The same painter serves all signs. Without this the sign before would shine through,
            // and two equal signs could give different pixels.
            painter.Clear(Color::Clear);
            painter.DrawPicture(*SpriteArt::Find(sign), {0, 0, 40, 40});
            // insert reports false when exactly these pixels are in the set already. One differing
            // pixel is enough to pass.
            EXPECT_TRUE(looks.insert(PixelsOf(painter)).second) << sign;
        }
    }
}

// The counterpart of HaveADrawing, which would also pass if IsSpriteDrawn said yes to everything.
// These names begin like those of a whole family of pictures, and that beginning alone must not
// count as a drawing.
TEST(SpriteNames, ThatNobodyDrewAreFoundOut) {
    for (const char* unheard : {"Item_Unheard", "Item_Basic_Unheard", "Face_Man_Unheard", "Monster_Unheard"})
        EXPECT_FALSE(IsSpriteDrawn(unheard)) << unheard;
}

// If the name of a monster's model says no kind, the field only shows a shadow.
TEST(SpriteNames, TellWhatMonstersAre) {
    // A set, since many rows may share a model and each needs one check.
    std::set<std::string> models;
    for (const TitledRow& beast : RowsOf("SinSuInfo")) models.insert(beast["model1"]);
    for (const TitledRow& npc : RowsOf("NPCInfo"))
        if (npc["role"] == "0") models.insert(npc["model"]); // townspeople have one
    EXPECT_GT(models.size(), 25u);
    for (const std::string& model : models) EXPECT_TRUE(FigureLook::IsMonster(model)) << model;
}

// What somebody puts on shows on his figure, and only there where it is worn.
TEST(SpriteNames, OfWhatIsWornDressFigures) {
    using enum ItemEquipPos_New;
    // Equipment for a place that is not listed here is passed over by the loop below, so a new
    // place on the figure needs a row here to be tested.
    const std::map<ItemEquipPos_New, WornPlace> places{{ITEM_POS_CAP, WornPlace::Cap},
                                                       {ITEM_POS_TOP, WornPlace::Top},
                                                       {ITEM_POS_BOTTOM, WornPlace::Bottom},
                                                       {ITEM_POS_SHOES, WornPlace::Shoes},
                                                       {ITEM_POS_WEAPON, WornPlace::Weapon},
                                                       {ITEM_POS_SUB_WEAPON, WornPlace::Shield},
                                                       {ITEM_POS_SHOULDER, WornPlace::Shoulders},
                                                       {ITEM_POS_GLOVE, WornPlace::Gloves}};
    // From the pixels of a dressed figure to the item that first gave them. It spans all places,
    // so a cap is compared with gloves as well as with other caps.
    std::map<std::string, std::string> byLook;
    Painter painter(130, 150);
    for (const TitledRow& item : RowsOf("ItemInfo")) {
        const bool isEquipment = item["class"] == "0";
        // A cell that holds no number becomes -1 and is looked up like any other place.
        const auto place = places.find(ItemEquipPos_New{ParseNumberOr(item["place"], -1)});
        if (!isEquipment || place == places.end()) continue;
        // The same player each time, with everything taken off, so that the one piece under test
        // is all that can differ between two pictures.
        FigureLook look = FigureLook::OfPlayer(0, false);
        look.Worn = Wear::Nothing();
        // A reference into the look itself: the piece has to be set before DrawFigure reads the
        // look.
        WornPiece& piece = look.Worn[place->second] = WornPiece::Named(item["model"]);
        EXPECT_NE(piece.Is, WornPiece::Shape::Usual) << item["name"] << " has no look: " << item["model"];
        painter.Clear(Color::Clear);
        // The figure is seen from one side only, so a difference that shows just from behind does
        // not count.
        DrawFigure(painter, look, {65, 130}, Facing::Down);
        // If the pixels are known already, emplace leaves the map as it is and returns the earlier
        // entry, whose item the message then names.
        const auto [same, isOwn] = byLook.emplace(PixelsOf(painter), item["name"]);
        EXPECT_TRUE(isOwn) << item["name"] << " looks like " << same->second;
    }
    // Fails if the filters above let too few items through for the comparison to mean much.
    EXPECT_GT(byLook.size(), 50u);
    EXPECT_EQ(WornPiece::Named("unheard_of"), WornPiece());
}

// A mark is drawn over what it marks, so its middle must be transparent.
TEST(SpriteNames, OfMarksLeaveTheirMiddleOpen) {
    Painter painter(60, 60);
    for (const char* name :
         {"Slot_Selected", "Selected", "Selected_Circle", "Slot_Glow", "Box_Line", "SlotUI_Box_Line"}) {
        painter.Clear(Color::Clear);
        painter.DrawPicture(*SpriteArt::Find(name), {0, 0, 60, 60});
        // The point (30, 30) is the middle of the 60 by 60 picture. An alpha just below 0.1 still
        // passes, so a faint tint is allowed.
        EXPECT_LT(painter.PixelAt(30, 30).A, 0.1f) << name;
    }
}

// Checks two things for each table: rows with the same sprite must be the same thing, and sprites
// of different names must differ in their pixels. A thing may have several sprites as long as
// these look different.
TEST(SpriteNames, AreNotSharedByThingsOfDifferentNames) {
    // Name is the part of the file name that RowsOf completes. Thing and Sprite are column titles,
    // and a title that the table lacks makes the row's operator[] throw.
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
        // New for each table, so two tables may use the same sprite or look.
        std::map<std::string, std::string> bySprite, byLook;
        for (const TitledRow& row : RowsOf(table.Name)) {
            const std::string name = row[table.Thing], sprite = row[table.Sprite];
            const auto [found, isNew] = bySprite.emplace(sprite, name);
            EXPECT_EQ(found->second, name) << sprite;
            // A sprite that came before was drawn then. Drawn again, it would find its own pixels
            // in byLook and be reported as its own double.
            if (!isNew) continue;
            painter.Clear(Color::Clear);
            painter.DrawPicture(*SpriteArt::Find(sprite), {0, 0, 40, 40});
            const auto [same, isOwn] = byLook.emplace(PixelsOf(painter), sprite);
            EXPECT_TRUE(isOwn) << sprite << " looks like " << same->second;
        }
    }
}
