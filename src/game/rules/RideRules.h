// Whether the mount can be called.
#pragma once

// The mount rests for a while after each ride. The ride button shows how long, so no message is needed.
bool IsMountResting();
