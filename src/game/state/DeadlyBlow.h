// What has struck down the own character last.
#pragma once

struct DeadlyBlow {
    int Skill = 0;               // 0 for a plain blow
    bool IsSkillAnswered = true; // what is said after the death helps against this skill
};
