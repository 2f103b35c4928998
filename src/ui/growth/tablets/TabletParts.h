// What the pages of the tablet window share: the player's tablets and their table rows, and how all windows show them.
#pragma once

#include "engine/Callback.h"
#include "engine/Containers.h"
#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/records/GrowthRecords.h"
#include "protocol/TabletPrice.h"
#include "tables/growth/TextData_MapaeInfo.h"

class Image;
class ItemIcon_New;
class UICon_Mapae;

// The pages of the window of tablets, UICon_Mapae.
enum class Enum_MapaeMainTab : int32_t {
    Info = 0,
    GrowUp = 1,
    Engraving = 2,
    Collect = 3,
    Appearance = 4,
    Redraw = 5,
    None = 6
};

using MapaeRef = std::shared_ptr<MapaeData>;

class Tablets {
public:
    static constexpr int PieceItem = 33004; // the item that stands for the pieces into which tablets are taken apart
    static constexpr int CashRank = 0;      // tablets from the cash shop; the best rank is bestRank (art/RankLooks.h)

    static Ref<UICon_Mapae> Window();     // null while the window has never been opened
    static Enum_MapaeMainTab ShownPage(); // the page that the window shows

    // The ranks that are listed, the best first: a single rank, or all of them if none is given. withCash: before them
    // CashRank.
    static List<int> RanksOf(std::optional<int> rank, bool withCash);
    static bool HasCashTablets(); // whether the table has any

    static MapaeRef Held(int index);
    static int LevelOf(int index);               // 1 for a tablet that the player doesn't have
    static int SpareOf(const MapaeData& tablet); // how many of its copies can be taken apart, unless it is locked
    static const _TextData_MapaeInfo* RowOf(int index);                     // null if the table doesn't have the tablet
    static const _TextData_MapaeGrowupInfo* GrownRow(int index, int level); // level: from 2 on; null below that
    // Some tablets have another name at higher levels. Empty if the tables don't have the tablet.
    static std::string NameOf(int index, int level = 1);
    static std::string IconOf(int index, int level);
    // What players read of a level: "+2" for the third one, and nothing for the first.
    static std::string StepText(int level);
    static std::string WithStep(const std::string& name, int level); // "백마 +2"

    // How much of a tablet's stat counts in this slot. A sub slot that the tables don't have gives nothing.
    static int CountedIn(int place, int value);

    // The images that show a tablet. A window may lack the frame and the glow.
    struct Picture {
        Ref<Image> Frame, Glow, Tablet;
    };
    // How a tablet looks at this level, in all windows: with the frame of its grade, and the glow of the best grades.
    // Nothing changes if the tables don't have it. cashGlows: those of CashRank glow, too.
    static void ShowPicture(const Picture& picture, int index, int level, bool cashGlows = false);
    static void ShowInItemIcon(ItemIcon_New& icon, int index, int level); // the same in the square of an item
    static void ShowEmpty(const Picture& picture);                        // a place for a tablet
    static void ShowIcon(const Ref<Image>& icon, const std::string& sprite);
    // Shows the mark of the step to which a sub slot is engraved, and hides the others. step: null for none.
    static void ShowEngraving(const List<Ref<SceneObject>>& marks, const _TextData_MapaeSlotInfo* step);

    // Dialogs::Pay for a price that can have both coins and diamonds.
    static void Pay(const TabletPrice& price, const Callback<void()>& pay);

    // Plays the animation of work on a tablet, which takes three seconds; towards its end `energy` is shown. To be
    // awaited before the request is sent.
    static Routine Work(Ref<SceneObject> energy);
};
