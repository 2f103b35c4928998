// Ground that a monster's skill is about to hit is red. The red grows from its middle until the blow comes.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "protocol/StruckGround.h"

class Character;
class LineRenderer;
class _TextData_SKillInfo_New;

class RedGround : public Component {
public:
    static RedGround& Get();

    // `by` has begun this skill against `at`. Skills that hit at once or no ground mark nothing.
    void Expect(const Ref<Character>& by, const Character& at, const _TextData_SKillInfo_New& skill);
    bool Has(const Int3& tile) const;
    bool IsEmpty() const { return marks.Empty(); }

protected:
    void Step() override;

private:
    struct Mark {
        Ref<Character> By;
        StruckGround Ground;
        Int3 Middle;
        float Begins = 0, Ends = 0; // game time
        Ref<LineRenderer> Edge, Filling;
        bool IsOver() const;
    };
    List<Mark> marks;
};
