// Where features plug into each other: everything that a low floor asks of a higher one is handed down here, in order.
#pragma once

void PlugInFeatures(); // before anything is loaded
