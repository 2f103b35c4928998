// Somebody who only reads a thing's name finds its picture among the pictures beside it.
#include "art/TitledRows.h"
#include "art/sprites/Sprites.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteArt.h"

#include <numeric>

#include <gtest/gtest.h>

namespace {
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
    // The difference in brightness: 1 for black and white.
    float LightApart(const GreyLook& other) const {
        float sum = 0;
        for (size_t i = 0; i < Light.size(); ++i) sum += std::abs(Light[i] - other.Light[i]);
        return sum / float(Light.size());
    }
    // Grades and sizes of one thing share a drawing. Whether two things are of one kind is said by a table or, without
    // it, by their names: one name contains the other, as with a large potion, or both begin or end with the same two
    // words.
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
    const std::string menu = "  MenuCon ", insideMenu = "    ", picture = "image name=Icon anchor=top ";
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
        const char* Name = nullptr; // null if the sprites have the things' names
        const char* Kind = nullptr; // where the table tells it
    };
    const char* Of;
    std::vector<Column> Columns;
    float Apart; // how far their lines must be apart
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

} // namespace

TEST(SpriteFamilies, ShowDifferentThings) {
    constexpr float InAnotherLight = 0.15f; // difference in brightness from which the same lines do no harm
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
