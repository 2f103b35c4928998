// Failed syntheses count towards a certain success; the window of their kind shows how far they have come.
#pragma once

void SynthesisFullstackUpdate(int iType); // of a RewardType, when the server has told the counts anew
