// What players gather from the tiles of the field: a row is a work, as the client and the server know it. The server
// lets whoever stands on such a tile begin by himself; only fishing is asked for, beside the water. A tool of a new
// look is drawn in art/field/WorkTool.cpp.
#pragma once

#include "art/field/WorkToolKind.h"
#include "protocol/Enums.h"
#include "protocol/KnownNumbers.h"
#include "protocol/TileMeanings.h"
#include "protocol/enums/FieldActions.h"
#include "protocol/enums/Items.h"

struct LifeWork {
    std::string_view Tile; // a TileMeaning, which the names of these tiles contain
    int Kind;              // tells the works apart: the ItemDetailType of their tool, which players needn't have
    int Step, Pose;        // a LifeStep and a LifePose, as in the messages
    const char* Motion;    // how the character moves, see content/animations/field.json
    WorkToolKind Tool;     // what is seen in his hands
    const char* Title;     // the text above the gauge
    int Item;              // what he gets
};

inline constexpr LifeWork LifeWorks[] = {
    {.Tile = TileMeaning::DeepWater,
     .Kind = ToInt(ItemDetailType::FISHING_ROD),
     .Step = LifeStep::Water,
     .Pose = LifePose::Fishes,
     .Motion = "Fish",
     .Tool = WorkToolKind::Rod,
     .Title = "PlayerControl.LifeActionEnd.2744.71",
     .Item = KnownItem::Carp},
    {.Tile = TileMeaning::Field,
     .Kind = ToInt(ItemDetailType::SICKLE),
     .Step = LifeStep::Field,
     .Pose = LifePose::Tills,
     .Motion = "Farm",
     .Tool = WorkToolKind::Hoe,
     .Title = "PlayerControl.LifeActionEnd.2745.76",
     .Item = KnownItem::Rice},
    {.Tile = TileMeaning::Herbs,
     .Kind = ToInt(ItemDetailType::HOMI),
     .Step = LifeStep::Herbs,
     .Pose = LifePose::PicksHerbs,
     .Motion = "Herb",
     .Tool = WorkToolKind::Basket,
     .Title = "PlayerControl.LifeActionEnd.2746.78",
     .Item = KnownItem::Ginseng},
};

// The work whose Kind, Step or Pose has this value; null without one.
constexpr const LifeWork* FindWork(int LifeWork::*field, int value) {
    const LifeWork* work = std::ranges::find(LifeWorks, value, field);
    return work == std::end(LifeWorks) ? nullptr : work;
}
// What somebody does who is seen in this pose. Messages may also tell the Kind in its place.
constexpr const LifeWork* WorkSeenAs(int pose) {
    const LifeWork* work = FindWork(&LifeWork::Pose, pose);
    return work ? work : FindWork(&LifeWork::Kind, pose);
}
// What can be gathered from a tile with this name; null without anything.
constexpr const LifeWork* WorkOnTile(std::string_view name) {
    for (const LifeWork& work : LifeWorks)
        if (name.find(work.Tile) != name.npos) return &work;
    return nullptr;
}
