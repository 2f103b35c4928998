// Checks that layouts have everything that the descriptions of the classes refer to.
#include "DescriptionsTest.h"

#include "art/RankLooks.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "engine/draw/ArtPen.h"
#include "engine/ui/Image.h"
#include "protocol/Limits.h"
#include "protocol/SkillBars.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/CharacterPlaces.h"
#include "server/Table.h"
#include "ui/books/ListItem_RecordBookPiece.h"
#include "ui/books/UICon_Book_Record.h"
#include "ui/draws/Drawn.h"
#include "ui/draws/ListItem_GachaResult.h"
#include "ui/shops/DealItem.h"

namespace {
// Whether the field refers to nothing, or to something that no layout places. A list lacks some when one of its
// elements does.
bool LacksSome(const FieldType& type, void* field) {
    if (type.Is == FieldType::Value) return false;
    if (type.Is != FieldType::Array) {
        const Referable* target = type.Read(field);
        return !target || IsUnplaced(target);
    }
    const int count = type.Count(field);
    for (int i = 0; i < count; ++i)
        if (LacksSome(*type.Element, type.At(field, i))) return true;
    return count == 0 && type.Element->Is != FieldType::Value;
}

// A class may do without a part that its base has, so each class can mark parts as optional.
bool IsOptional(const ClassInfo* type, const char* name) {
    for (; type; type = type->Base())
        if (IsMarkedOptional(type->Name, name)) return true;
    return false;
}

// Adds each field of this component that its layout doesn't fill, as "class.field".
void AddLacking(Component& component, Names& lacking) {
    const ClassInfo& own = ClassInfo::Of(component);
    for (const ClassInfo* type = &own; type; type = type->Base())
        for (const FieldInfo& field : type->Fields)
            if (LacksSome(*field.Type, field.In(component)) && !IsOptional(&own, field.Name))
                lacking.insert(fmt::format("{}.{}", own.Name, field.Name));
}

// How many parts with this name the entries have inside.
int CountOf(std::string_view name, const LayoutEntry& around) {
    int count = 0;
    for (const LayoutEntry& entry : around.Inside)
        count += (entry.Name == name ? std::max(entry.Count, 1) : 0) + CountOf(name, entry);
    return count;
}

// What is wrong with the templates of a class.
struct Findings {
    std::string Complaints; // what the log has complained of while the templates were made
    Names Lacking;
};
} // namespace

TEST_F(DescriptionsTest, LayoutsFillTheReferences) {
    std::map<std::string, Findings> found; // by the class of the template
    Names parts;                           // classes that stand inside the templates of other classes
    const std::function<void(const SceneObject&, Names&)> look = [&](const SceneObject& object, Names& lacking) {
        for (const Ref<Component>& component : object.Components()) AddLacking(*component, lacking);
        for (int i = 0; i < object.ChildCount(); ++i) {
            const SceneObject& child = *object.Child(i);
            if (child.Name() == HiddenAreaName) continue;
            for (const Ref<Component>& component : child.Components()) parts.insert(ClassInfo::Of(*component).Name);
            look(child, lacking);
        }
    };
    for (const std::string& name : names) {
        const int before = Logged.Count();
        const Ref<SceneObject> made = Templates::MakeAsleep(name);
        if (!made) continue; // a template that only serves as a base for others
        Findings& findings = found[ClassInfo::Find(name) ? name : Templates::FindLayout(name)->front().Name];
        look(*made, findings.Lacking);
        for (int i = before; i < Logged.Count(); ++i) findings.Complaints += name + ": " + Logged[i].Text + "\n";
        SceneObject::Destroy(made);
        App::RunFrame(0);
    }
    Names missing;
    for (const auto& [type, findings] : found) {
        // It was checked inside the other template; alone it lacks the parts around it.
        if (parts.contains(type)) continue;
        if (!findings.Complaints.empty()) ADD_FAILURE() << findings.Complaints;
        for (const std::string& field : findings.Lacking) missing.insert(fmt::format("{} in {}", field, type));
    }
    ExpectNone(missing);
}

// Most layouts name the limit itself, as that of the party does (game/texts/NamedNumbers.h). Whoever changes one of the
// others learns here which layout needs another number of places.
TEST_F(DescriptionsTest, LayoutsHaveAsManyPlacesAsTheLimitsSay) {
    struct Places {
        const char* Layout;
        const char* Part;
        int Wanted;
    };
    constexpr Places all[]{{"PartyTabUIContainer", "ListItem_PartyList_", Limits::PartyMembers},
                           {"DualHandleSlider", "_StepCon", Limits::EnhancementSteps + 1},
                           {"MapaeInfoCon", "List_MapaeSlot", static_cast<int>(Limits::TabletLevels.size())},
                           {"MapaeGrowUpCon", "List_MapaeMaterials", Limits::TabletsToEvolve - 1},
                           {"UICon_Alchemy", "ListItem_AlchemyMatter", Limits::JarItems},
                           {"UICon_Fortune", "_ListItem_FortunePreset", Limits::Presets},
                           {"UICon_Skill", "_ArraySkillICon", SkillBars::Places + SkillBars::PassivePlaces},
                           {"UICon_Mugong_New", "Icon_Passive", SkillBars::PassivePlaces},
                           {"MugongCon_SkillInfo", "SkillIcon_Passive", SkillBars::PassivePlaces},
                           {"ListItem_ItemType", "Image_GradeBg", bestRank},
                           {"SelectCharManager", "ListItem_Char", Server::CharacterPlaces::Most},
                           {"UICon_Store", "NpcShopDealListItem", DealItem::Most},
                           {"UICon_Storage", "NpcShopDealListItem", DealItem::Most},
                           {"NpcShopUIContainer", "NpcShopDealListItem_List", DealItem::Most}};
    for (const Places& places : all) {
        const auto* layout = Templates::FindLayout(places.Layout);
        ASSERT_TRUE(layout) << places.Layout;
        EXPECT_EQ(CountOf(places.Part, layout->front()), places.Wanted) << places.Layout << ": " << places.Part;
    }
}

// These windows have a fixed number of places for what they list of a table, and the rest stays hidden. Whoever adds a
// row learns here which layout needs another place.
TEST_F(DescriptionsTest, LayoutsHaveAPlaceForEachRow) {
    struct Listed {
        const char *Layout, *Part;
        const char *Table, *Each;     // each value of this column has a place of its own
        const char* Within = nullptr; // only rows with the same value here are listed together
        const char* Without = "";     // a value of `Each` that has no place
        int Others = 0;               // places for something else, such as for the book itself
    };
    constexpr Listed all[]{{"BossArea_BossMap", "_BossArea_BossIcon", "BossContents_Info", "local", "group", "0"},
                           {"Control_Dungeon_Daily_Info", "TabObjects", "DailyDungeonInfo", "floor", "index"},
                           {"Control_WaveDungeonInfo", "ItemIcon_New", "WaveDungeonInfo", "wave", "floor"},
                           {"ItemSujib", "MainTab", "SuJibInfo", "class", "tab"},
                           {"ListItem_EngravingSlot", "_List_SubSlotEnchantEff", "MapaeSlotInfo", "step", "slot", "0"},
                           {"MapaeRegistIcon", "_List_SubSlotEnchantEff", "MapaeSlotInfo", "step", "slot", "0"},
                           {"MemberListCon", "Rect_WeeklyReward", "Bangpa_WeeklyReward", "index"},
                           {"UICon_Book_Item", "Text_MainTab", "SuJibInfo", "tab"},
                           {"UICon_Book_NPC", "Text_MainTab", "MonsterDogamList", "tab", nullptr, "", 2}, // two seasons
                           {"UICon_Book_NPC", "MainTab", "MonsterDogamList", "group", "tab"},
                           {"UICon_Book_NPC", "MainTab", "SeasonMonsterDogam", "group tab", "season"},
                           {"UICon_Book_Record", "List_Btn_SubTab", "RecordBook", "place", "kind"},
                           {"UICon_Charinfo", "Text_DetailStatTab", "CharacterStatInfo", "page"},
                           {"UICon_ConfirmWin_ToolTip", "_Obj_SubtabList", "Guide", "place"},
                           {"UICon_Confirm_FortunePreset", "_DropDown_FortunePreset", "FortuneInfo", "tab"},
                           {"UICon_Fortune", "_MainTab", "FortuneInfo", "tab"},
                           {"UICon_Fortune", "_SubTab", "FortuneCostInfo", "step", "tab"},
                           {"UICon_GuideQuest", "MainTab", "GuideMissionInfo", "week", "guide", "0"},
                           {"UICon_New_ItemBook", "Text_InnerTab", "SuJibInfo", "tab", nullptr, "", 1},
                           {"UICon_Relics", "List_MainTab", "RelicsList", "tab"},
                           {"UICon_Relics", "List_SubTab", "RelicsList", "region", "tab"}};
    for (const Listed& listed : all) {
        const Server::Table table(fmt::format("content/tables/Harvolen_{}.txt", listed.Table));
        std::map<std::string, std::set<std::string>> together;
        for (const Server::Table::Row& row : table.Rows())
            if (const std::string& value = row.Text(listed.Each); value != listed.Without)
                together[listed.Within ? row.Text(listed.Within) : std::string()].insert(value);
        size_t most = 0;
        for (const auto& [key, values] : together) most = std::max(most, values.size());
        const auto* layout = Templates::FindLayout(listed.Layout);
        ASSERT_TRUE(layout && most > 0) << listed.Layout;
        EXPECT_GE(CountOf(listed.Part, layout->front()) - listed.Others, static_cast<int>(most))
            << listed.Layout << ": " << listed.Part << " for Harvolen_" << listed.Table;
    }
}

// Without its layout nothing opens, and a part without a slot can't be restored.
TEST_F(DescriptionsTest, RelicsAndSoulFiresHaveTheirBoards) {
    const Server::Table relics("content/tables/Harvolen_RelicsList.txt"), parts("content/tables/Harvolen_Relics.txt"),
        fires("content/tables/Harvolen_SoulFireInfo.txt");
    for (const Server::Table::Row& relic : relics.Rows()) {
        const std::string board = "RelicPrefab_" + relic.Text("board");
        const auto* layout = Templates::FindLayout(board);
        ASSERT_TRUE(layout) << board;
        const auto isItsPart = [&relic](const Server::Table::Row& part) {
            return part.Int("relic") == relic.Int("index");
        };
        EXPECT_GE(CountOf("RelicIcons", layout->front()), std::ranges::count_if(parts.Rows(), isItsPart)) << board;
    }
    for (const Server::Table::Row& step : fires.Rows())
        EXPECT_TRUE(Templates::FindLayout("SoulFirePrefab_" + step.Text("group"))) << step.Text("name");
}

// Records have pages, tales don't.
TEST_F(DescriptionsTest, TalesHaveAPlaceForEachPiece) {
    constexpr int OfTales = 1;
    const Server::Table records("content/tables/Harvolen_RecordBook.txt"),
        pieces("content/tables/Harvolen_RecordPiece.txt");
    const Ref<SceneObject> window = Templates::MakeAsleep("UICon_Book_Record");
    const int places = window->GetComponent<UICon_Book_Record>()
                           ->TaleListCon->GetComponentsInChildren<ListItem_RecordBookPiece>(true)
                           .Count();
    for (const Server::Table::Row& piece : pieces.Rows())
        if (records.Find({{"index", piece.Int("record")}, {"kind", OfTales}})) {
            EXPECT_LE(piece.Int("place"), places) << "record " << piece.Int("record");
        }
}

TEST_F(DescriptionsTest, WhatGlowsBehindAThingHasTheColourOfItsRank) {
    const Ref<SceneObject> card = Templates::MakeAsleep("ListItem_GachaResult");
    const List<Ref<SceneObject>>& glows = card->GetComponent<ListItem_GachaResult>()->_GradeEffect;
    ASSERT_EQ(glows.Count(), bestRank - Drawn::FirstWithEffect + 1);
    for (int i = 0; i < glows.Count(); ++i)
        EXPECT_EQ(RgbOf(glows[i]->GetComponent<Image>()->GetColor()), LookOfRank(Drawn::FirstWithEffect + i).Light);
}

// Only then can the player also type the number.
TEST_F(DescriptionsTest, SlidersBesideAPlusTakeWholeNumbers) {
    const auto isPlus = [](const LayoutEntry& entry) {
        return entry.Get("text") == "+" || entry.Get("sprite") == "Icon_Plus";
    };
    const std::function<void(const std::string&, const LayoutEntry&)> look = [&](const std::string& name,
                                                                                 const LayoutEntry& entry) {
        const bool counts = std::ranges::any_of(entry.Inside, isPlus);
        for (const LayoutEntry& inner : entry.Inside) {
            if (counts && inner.Has("change")) {
                EXPECT_TRUE(inner.Has("WholeNumbers")) << name << ": " << inner.Name;
            }
            look(name, inner);
        }
    };
    for (const std::string& name : names)
        if (const auto* layout = Templates::FindLayout(name))
            for (const LayoutEntry& entry : *layout) look(name, entry);
}

// Only then does a change of all questions reach this one.
TEST_F(DescriptionsTest, AnswersToQuestionsHaveTheirLook) {
    for (const std::filesystem::path& file : FilesBelow("content/layout", {".layout", ".txt"})) {
        std::vector<std::string> around; // the line that each line stands in
        for (const std::string& line : SplitLines(*Files::Read(file.string()))) {
            const size_t indent = line.find_first_not_of(' ');
            if (indent == line.npos || line[indent] == '#') continue;
            const size_t depth = indent / 2;
            around.resize(depth + 1);
            around[depth] = line.substr(indent);
            const bool declines = Contains(line, "\"=UI.ConFirm.Cancel\"") || Contains(line, "\"취소\"");
            if (!declines || depth == 0 || !around[depth - 1].starts_with("row ")) continue;
            EXPECT_TRUE(Contains(around[depth - 1], "look=answers")) << file << ": " << line;
        }
    }
}
