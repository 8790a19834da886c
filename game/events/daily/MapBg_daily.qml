import Vantorel

DailyTable { isMat: true }
