/*
 * Keeps a list of red squares on the ground for attacks that take time to land. Expect adds a mark
 * with two shapes: an edge of full size and a filling that has no points yet. Step drops the marks
 * that are over and lets the filling of the others grow, while Has looks a tile up in the same
 * list. A mark owns its shapes, so they are destroyed when it leaves the list.
 */
#include "world/control/RedGround.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/world/Lines.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "world/Character.h"
#include "world/control/BesideControl.h"
#include "world/control/TileOnGround.h"

COMPONENT(RedGround, Component, FIELDS(), ACTIONS())

RedGround& RedGround::Get() {
    return BesideControl<RedGround>();
}

static Ref<LineRenderer> AddRed(float opacity) {
    const Ref<LineRenderer> shape = SceneObject::Create("RedGround", nullptr)->AddComponent<LineRenderer>();
    shape->IsClosed = true;
    shape->Width = 0.07f;
    shape->Nearer = -20; // under whoever stands there
    shape->Tint = Color::Bytes(255, 84, 60);
    shape->Fill = Color::Bytes(255, 60, 40).WithAlpha(opacity);
    return shape;
}

// The corners of a square on the ground. half: from its middle to its sides, in tiles
static List<Vector3> Square(const Int3& middle, float half) {
    // A half of 0.5 covers a single tile, and 1.5 covers three by three. The corners go round the
    // square, or the closed line would cross itself.
    const TileOnGround tile(middle);
    const Vector3 across = tile.Across * half, along = tile.Along * half;
    return {tile.Middle - across - along, tile.Middle + across - along, tile.Middle + across + along,
            tile.Middle - across + along};
}

void RedGround::Expect(const Ref<Character>& by, const Character& at, const _TextData_SKillInfo_New& skill) {
    Mark mark{.By = by, .Begins = Clock::GameTime()};
    int longest = 0; // milliseconds
    for (const SkillEffect& effect : skill.SkillEffectList) {
        mark.Ground.Read(effect._EffectType, effect._EffectFormula);
        longest = std::max(longest, effect._EffectTime);
    }
    // This also keeps Ends after Begins, so that Step doesn't divide by zero. Effects of 800 and
    // 1500 give a mark of 1.5 seconds.
    if (longest == 0 || !mark.Ground.IsThere()) return;
    mark.Middle = mark.Ground.MiddleOf(by->finaltilexy, at.finaltilexy);
    mark.Ends = mark.Begins + static_cast<float>(longest) / 1000;
    mark.Edge = AddRed(0.42f);
    mark.Edge->Points = Square(mark.Middle, mark.Ground.HalfSide());
    mark.Filling = AddRed(0.3f);
    marks.Add(std::move(mark));
}

bool RedGround::Mark::IsOver() const {
    const bool isOnOtherMap = !Filling;
    // a monster that is stunned, for example, breaks off its attack
    const bool isBrokenOff = !By || By->deadOrAlive == DeadOrAlive::DEAD || By->StatesAgainstSkills() != 0;
    return Clock::GameTime() >= Ends || isOnOtherMap || isBrokenOff;
}

void RedGround::Step() {
    // Goes before the growing, which uses Filling unchecked: a mark whose filling is gone has left
    // the list by then.
    marks.RemoveAll([](const Mark& mark) {
        if (!mark.IsOver()) return false;
        for (const Ref<LineRenderer>& shape : {mark.Edge, mark.Filling})
            if (shape) SceneObject::Destroy(&shape->Object());
        return true;
    });
    for (const Mark& mark : marks) {
        // For a mark from 10 to 12, the part at 10.5 is 0.25, and a half side of 1.5 becomes
        // 0.375.
        const float part = (Clock::GameTime() - mark.Begins) / (mark.Ends - mark.Begins);
        mark.Filling->Points = Square(mark.Middle, mark.Ground.HalfSide() * part);
    }
}

bool RedGround::Has(const Int3& tile) const {
    // The whole area counts from the start, not just the part that is red so far.
    return std::ranges::any_of(marks, [&](const Mark& mark) { return mark.Ground.Has(mark.Middle, tile); });
}
