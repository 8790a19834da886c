import Vantorel

DailyTable {}
