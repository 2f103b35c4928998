#include "protocol/StruckGround.h"

#include "engine/Math.h"
#include "engine/Numbers.h"
#include "protocol/Formulas.h"
#include "protocol/enums/Combat.h"

List<Vector2> GroundShape::Outline() const {
    const float half = static_cast<float>(Reach) + 0.5f;
    return {{-half, -half}, {half, -half}, {half, half}, {-half, half}};
}

void StruckGround::Read(Skill_Option_Harvolen effect, std::string_view formula) {
    const auto tiles = [&] { return TruncateToInt<int>(EvaluateFormula(formula)); };
    if (effect == Skill_Option_Harvolen::ATTACK_RANGE_MYSELF) AroundUser.Reach = tiles();
    if (effect == Skill_Option_Harvolen::ATTACK_RANGE_TARGET) AroundTarget.Reach = tiles();
}
