// The colours of texts.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class Text;
class _TextData_ItemInfo_New;
enum class QuestType_New : int32_t;
enum class enum_TextColor : int32_t;

class TextColours {
public:
    static std::string Get_enum_TextColor(enum_TextColor color); // "#F1C77E"
    static enum_TextColor Get_enum_TextColor_Rank(int Rank);     // the colour for a rank of items
    // The colour of a kind of quests, in the tracker and in talks. Region are the requests of boards, and Munpa the
    // missions of the clan.
    static std::string OfQuest(QuestType_New kind);
    static Color GetColorByHexadecimal(const std::string& hexadecimalColor); // invisible if it's no colour
    static void SetTextColor(enum_TextColor textColor, const Ref<Text>& label);

    // --- What the player needs, such as a level, a title, money or an entry that is left: red while he lacks it
    static void PaintNeed(const Ref<Text>& label, bool isMet);                     // white otherwise
    static void PaintNeed(const Ref<Text>& label, bool isMet, enum_TextColor met); // met: its colour otherwise
    static std::string NeedText(const std::string& text, bool isMet);              // within a longer text

    // --- What has changed: green if it has risen, red if it has fallen
    static enum_TextColor OfChange(int64_t change); // 0 counts as risen
    // The same for colour tags. Gained is for places in a ranking, and for what is added to a stat or a skill, Grown
    // for the stats that a tablet will have once it has grown.
    static constexpr const char *Risen = "#4CFC4E", *Gained = "#00FF00", *Fallen = "#FF0000", *Grown = "#E2803F";

    // --- How something stands: green if it is well, such as a try that has succeeded, a friend who is there or a
    // reward that was taken; red if it isn't, and for warnings
    static Color OfState(bool isWell);
    static std::string WarningText(const std::string& text); // within a longer text

    // --- People, by what they are to the player: names over heads, names and marks on maps, and clans in lists. In
    // windows, names of players have the colour of the text around them: see PlayerText.h
    struct People {
        static constexpr const char *Party = "#6FD3FF", *PartyNames = "#CDEFFF"; // on maps
        static constexpr const char *Friends = "#61CB77", *Foes = "#DB564D";     // both sides of a siege
        static constexpr const char *Allies = "#0080FF", *Enemies = "#FF0000";   // of the clan, and of the faction
        static constexpr const char* Attackers = "#FF0021";                      // whoever fights other players now
        // In the forsaken land: the player himself, his side, and all others
        static constexpr const char *Self = "#00FF35", *OwnSide = "#00A2FF", *OtherSides = "#FF0F00";
    };

    // --- Effects of sets, collections, steps and the like: what the player has reached, and what he hasn't yet
    enum class EffectsOf {
        Sets,
        OlderSets,
        EightStones,
        Awakenings,
        Meridians,
        Meditation,
        SoulFires,
        Tablets,
        Mounts,
        Gems,
        Fortunes,
        Relics,
        RelicParts,
        ZodiacSlots,
        Enhancement,
        ItemBook
    };
    static std::string OfReached(bool isReached, EffectsOf what); // "#FFE872"
    static void PaintReached(const Ref<Text>& label, bool isReached, EffectsOf what);
    // The same within a longer text, where what is reached has the colour of the text around it.
    static std::string ReachedText(const std::string& text, bool isReached, EffectsOf what);

    // --- The value of an option of equipment. glow: the effect beside it, which tells its grade (OptionGrades.h)
    enum class OptionsIn { Rows, Details, Chances };
    static enum_TextColor OfOption(std::string_view glow, OptionsIn place); // Null: that of the text around it

    // --- Texts with colour tags
    static std::string RichTextColor(const std::string& ColorHexCode, const std::string& text);
    static std::string RichTextColor(enum_TextColor color, const std::string& text);
    static std::string RichTextColor(const Color& color, const std::string& text);
    // The names of skills, sets and the like, in all windows; those of items: GameNames::RankedItem.
    static std::string InColourOfRank(int rank, const std::string& name);
    // Replaces marks such as "#" and "^" around a word by colour tags. Type: Talk for what NPCs say, Chat for chat
    // lines; other types leave the text as it is.
    static constexpr int Talk = 0, Chat = 1;
    static std::string StringFormat(const std::string& Origin, int Type);

    // More colours: for an important word, for something that doesn't count yet, for a goal that is reached, and for
    // the time until a battle.
    static constexpr const char *Bright = "#FFE872", *Dim = "#787878", *Complete = "#9FE07A", *Awaited = "#ffff00";
};

// The name of a guardian, a transform, a tablet, a stone or whatever else can be drawn, in the colour of its grade.
// Skills, sets and the like have TextColours::InColourOfRank.
std::string InGradeColor(int grade, const std::string& text);
// The same for a label of its own, that of an item, too: all such labels pass this.
void PaintInGrade(const Ref<Text>& label, int grade);
void PaintInGrade(const Ref<Text>& label, const _TextData_ItemInfo_New* item); // white for what is no item
