// What has struck down the own character last.
#pragma once

struct DeadlyBlow {
    int Skill = 0;               // 0 for a plain blow
    bool IsSkillAnswered = true; // the monster's message tells what helps against it, not against something else
};
