// What the pages of the tablets share: the player's tablets with their rows, and the look of a grade.
#pragma once

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/records/Growth.h"

class Image;
class UICon_Mapae;
class _TextData_MapaeGrowupInfo;
class _TextData_MapaeInfo;
enum class Enum_MapaeMainTab : int32_t;

// Of its copies, iMapae_RegistCnt aren't in a place. With bIsFilter it only stands for a tablet that the player doesn't
// have.
using MapaeRef = std::shared_ptr<MapaeData>;

// What work on a tablet costs.
struct TabletPrice {
    int Coins = 0, Diamonds = 0, Pieces = 0;
    void Add(int kind, int amount); // of Tablets::Goods; others aren't taken here
};

class Tablets {
public:
    static constexpr int PieceItem = 33004;       // stands for the pieces that tablets are taken apart into
    static constexpr int OnePercent = 10'000'000; // of a chance
    static constexpr int FullyGrown = 5;          // the level that others are joined from
    static constexpr int BestRank = 6;
    enum Goods { Coins = 0, Diamonds = 1, Pieces = 6 }; // kinds of materials; others are items

    static Ref<UICon_Mapae> Window();     // none while it has never been opened
    static Enum_MapaeMainTab ShownPage(); // of that window

    // The ranks that a tab of grades lists, the best first: one of them, or without one all. With those from the cash
    // shop, whose rank is 0, they begin with these.
    static List<int> RanksOf(std::optional<int> rank, bool withCash);

    static MapaeRef Held(int index);
    static const _TextData_MapaeInfo* RowOf(int index);                     // null without one
    static const _TextData_MapaeGrowupInfo* GrownRow(int index, int level); // from level 2 on
    static std::string NameOf(int index, int level);                        // empty when the tables lack it
    static std::string IconOf(int index, int level);

    // The frame of a grade, and the glow that the best ones have.
    static void ShowGrade(const Ref<Image>& frame, const Ref<Image>& glow, int rank, bool cashGlows = false);
    static void ShowIcon(const Ref<Image>& icon, const std::string& sprite);

    // Lays a mark over what is chosen.
    static void PutOnto(const Ref<SceneObject>& mark, const Ref<SceneObject>& target);

    static void PlaySound(const std::string& name);

    // Work on a tablet takes three seconds; its energy shows towards the end. To be awaited before the request.
    static Routine Work(Ref<SceneObject> energy);
};
