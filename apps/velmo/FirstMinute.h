#pragma once

// Plays as somebody new would and saves what is seen on the way into the base, for machines without a display.
// Returns 0 when the base was reached.
int TakePicturesOfFirstMinute();
